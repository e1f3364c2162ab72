import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

const controlOf = (target: unknown) =>
  target instanceof Element ? target.closest('[role], [tabindex], a, button, input') : null;

function takeLatePress(event: MouseEvent) {
  const { clientX: x, clientY: y, detail, timeStamp: at } = event;
  // Clicks made by a key or a script have no position.
  if (detail === 0) return;
  const target = controlOf(event.target);
  const isThere = () => controlOf(document.elementFromPoint(x, y)) === target;
  if (!isLatePress({ x, y, at, isFirst: detail === 1, target, isThere })) return;
  event.preventDefault();
  event.stopPropagation();
}

// In the capture phase, before any other listener. On the document, since dialogs are outside of the app's element.
if (typeof document !== 'undefined') document.addEventListener('click', takeLatePress, { capture: true });

export const PressGuard: PressGuardType = ({ children }) => children;
