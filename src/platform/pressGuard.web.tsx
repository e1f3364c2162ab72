import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

const controlOf = (target: unknown) =>
  target instanceof Element ? target.closest('[role], [tabindex], a, button, input') : null;

function dropLatePress(event: MouseEvent) {
  const { clientX: x, clientY: y, detail, timeStamp: at } = event;
  // Clicks made by a key or a script have no position.
  if (detail === 0) return;
  const target = controlOf(event.target);
  const isTargetInPlace = () => controlOf(document.elementFromPoint(x, y)) === target;
  if (!isLatePress({ x, y, at, isFirstClick: detail === 1, target, isTargetInPlace })) return;
  event.preventDefault();
  event.stopPropagation();
}

// In the capture phase, before any other listener. On the document, since dialogs are outside of the app's element.
if (typeof document !== 'undefined') document.addEventListener('click', dropLatePress, { capture: true });

export const PressGuard: PressGuardType = ({ children }) => children;
