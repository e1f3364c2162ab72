import { Modal as ToolkitModal, type ModalProps } from 'react-native';

import { usePictureChange } from './usePictureChange';

export function Modal(props: ModalProps) {
  usePictureChange(props.visible ?? true);
  return <ToolkitModal {...props} />;
}
