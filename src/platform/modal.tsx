import { Modal as ToolkitModal, type ModalProps } from 'react-native';

import { TabBarBelow } from './tabBarBelow';
import { usePictureChange } from './usePictureChange';

export function Modal({ children, ...props }: ModalProps) {
  usePictureChange(props.visible ?? true);
  return (
    <ToolkitModal {...props}>
      <TabBarBelow value={false}>{children}</TabBarBelow>
    </ToolkitModal>
  );
}
