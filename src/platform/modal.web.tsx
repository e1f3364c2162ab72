import { useEffect } from 'react';
import { Modal as ToolkitModal, type ModalProps } from 'react-native';

import { TabBarBelow } from './tabBarBelow';

let openModals = 0;

/** Modals stand beside the app's own element in the page. */
function countOpen(change: 1 | -1) {
  openModals += change;
  const app = typeof document === 'undefined' ? null : document.getElementById('root');
  app?.toggleAttribute('inert', openModals > 0);
}

/** While one is open, nothing below it gets the focus or is read aloud. */
export function Modal({ children, ...props }: ModalProps) {
  const { visible = true } = props;
  useEffect(() => {
    if (!visible) return;
    countOpen(1);
    return () => countOpen(-1);
  }, [visible]);
  return (
    <ToolkitModal {...props}>
      <TabBarBelow value={false}>{children}</TabBarBelow>
    </ToolkitModal>
  );
}
