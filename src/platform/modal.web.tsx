import { useEffect } from 'react';
import { Modal as ReactNativeModal, type ModalProps } from 'react-native';

import { TabBarBelow } from './tabBarBelow';

let openModals = 0;

/** Makes the app inert while a modal is open. The modal itself is outside of the app's element in the page. */
function countOpen(change: 1 | -1) {
  openModals += change;
  const app = typeof document === 'undefined' ? null : document.getElementById('root');
  app?.toggleAttribute('inert', openModals > 0);
}

/** While the modal is open, nothing below it can get the focus or be read aloud. */
export function Modal({ children, ...props }: ModalProps) {
  const { visible = true } = props;
  useEffect(() => {
    if (!visible) return;
    countOpen(1);
    return () => countOpen(-1);
  }, [visible]);
  return (
    <ReactNativeModal {...props}>
      <TabBarBelow value={false}>{children}</TabBarBelow>
    </ReactNativeModal>
  );
}
