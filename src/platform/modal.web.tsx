import { useEffect } from 'react';
import { Modal as ReactNativeModal, type ModalProps } from 'react-native';

import { TabBarBelow } from './tabBarBelow';

let openModals = 0;

/** Makes the app inert while a modal is open. In the page, modals are outside of the app's own element. */
function countOpen(change: 1 | -1) {
  openModals += change;
  const app = typeof document === 'undefined' ? null : document.getElementById('root');
  app?.toggleAttribute('inert', openModals > 0);
}

/** While it is open, nothing below it can get the focus or is read aloud. */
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
