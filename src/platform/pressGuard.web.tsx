import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** Nobody presses twice on purpose in this time, in milliseconds. */
const BOUNCE = 80;

let pressedAt = -Infinity;

function takeLatePress(event: MouseEvent) {
  const { clientX: x, clientY: y, detail, timeStamp } = event;
  // A press of a key, or of a program, has no place.
  if (detail === 0) return;
  const target = event.target instanceof Element && event.target.closest('[role], [tabindex], a, button, input');
  // Browsers count the presses that belong together.
  const isQuick = detail > 1 || timeStamp - pressedAt < BOUNCE;
  pressedAt = timeStamp;
  if (!isLatePress({ x, y, target }, isQuick)) return;
  event.preventDefault();
  event.stopPropagation();
}

// On its way down, before anybody else hears of it; dialogs stand outside the app's own element.
if (typeof document !== 'undefined') document.addEventListener('click', takeLatePress, { capture: true });

export const PressGuard: PressGuardType = ({ children }) => children;
