/*
 * Wraps React Native's modal, reports its visibility to `usePictureChange`, and gives its content
 * a `TabBarBelow` of false.
 */
import { Modal as ReactNativeModal, type ModalProps } from 'react-native';

import { TabBarBelow } from './tabBarBelow';
import { usePictureChange } from './usePictureChange';

export function Modal({ children, ...props }: ModalProps) {
  // React Native shows a modal that has no `visible`, hence the default of true.
  usePictureChange(props.visible ?? true);
  return (
    <ReactNativeModal {...props}>
      <TabBarBelow value={false}>{children}</TabBarBelow>
    </ReactNativeModal>
  );
}
