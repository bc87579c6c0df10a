// Loaded with the app, so that people at the console and tests find `phone` at once.
import './simulatedPhone';

/** What presses a control, by its role. Buttons answer their keys already. */
const keys: Partial<Record<string, string>> = { link: 'Enter', checkbox: ' ', radio: ' ', tab: ' ' };

/** In a browser, links and what can be ticked would answer the mouse alone. */
export const listenForKeyPresses = () => document.addEventListener('keydown', press, { capture: true });

function press(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  if (event.key !== keys[control.getAttribute('role') ?? '']) return;
  event.preventDefault();
  event.stopPropagation();
  if (!event.repeat) control.click();
}
