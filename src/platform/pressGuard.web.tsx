import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

const controlOf = (target: unknown) =>
  target instanceof Element ? target.closest('[role], [tabindex], a, button, input') : null;

function takeLatePress(event: MouseEvent) {
  const { clientX: x, clientY: y, detail, timeStamp: at } = event;
  // A press of a key, or of a program, has no place.
  if (detail === 0) return;
  const target = controlOf(event.target);
  const isThere = () => controlOf(document.elementFromPoint(x, y)) === target;
  if (!isLatePress({ x, y, at, isFirst: detail === 1, target, isThere })) return;
  event.preventDefault();
  event.stopPropagation();
}

// On its way down, before anybody else hears of it; dialogs stand outside the app's own element.
if (typeof document !== 'undefined') document.addEventListener('click', takeLatePress, { capture: true });

export const PressGuard: PressGuardType = ({ children }) => children;
