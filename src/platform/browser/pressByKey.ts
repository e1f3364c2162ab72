/** The toolkit lets the keyboard press buttons, but not what else browsers press with these keys. */
const keys: Record<string, string> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

function press(event: KeyboardEvent) {
  const { target } = event;
  if (!(target instanceof HTMLElement) || keys[target.getAttribute('role') ?? ''] !== event.key) return;
  event.preventDefault();
  event.stopPropagation();
  if (!event.repeat) target.click();
}

// On its way down: the toolkit lets no such key out again.
if (typeof document !== 'undefined') document.addEventListener('keydown', press, { capture: true });
