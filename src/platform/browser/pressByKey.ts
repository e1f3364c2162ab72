/** The key that presses an element of each role in browsers. React Native for Web supports this for buttons only. */
const keys: Record<string, string> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

function press(event: KeyboardEvent) {
  const { target } = event;
  if (!(target instanceof HTMLElement) || keys[target.getAttribute('role') ?? ''] !== event.key) return;
  event.preventDefault();
  event.stopPropagation();
  if (!event.repeat) target.click();
}

// This listens in the capture phase, since React Native for Web stops the propagation of these keys.
if (typeof document !== 'undefined') document.addEventListener('keydown', press, { capture: true });
