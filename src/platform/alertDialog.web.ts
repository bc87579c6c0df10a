/*
 * Builds one alert as a modal `dialog` element and resolves with the button that ended it. Clicks
 * on a button, clicks beside the dialog and the "Escape" key all end in `answer`, which takes down
 * the key listeners and the element before it resolves. The button's own `onPress` isn't run here:
 * `createAlerts` does that with the resolved button, and opens the next alert only after that
 * promise has settled.
 */
import { type AlertButton, createAlerts } from './alertQueue';

const face = (name: string) => `Geist_${name}, system-ui`;
const frame =
  'box-sizing: border-box; width: min(340px, 100% - 40px); padding: 0; border: 1px solid #354237; border-radius: 18px;' +
  'background: #171f1b; box-shadow: 0 0 0 100vmax rgb(3 6 4 / 70%); overflow-wrap: anywhere; outline: none; color-scheme: dark';
const content = `
  <section style="padding: 22px 22px 10px">
    <h2 style="margin: 0; color: #f5faed; font: 18px/1.3 ${face('600SemiBold')}"></h2>
    <p style="margin: 8px 0 14px; color: #d3deca; font: 15px/1.45 ${face('400Regular')}; white-space: pre-line"></p>
    <footer style="display: flex; flex-wrap: wrap; justify-content: end; margin: 0 -10px"></footer>
  </section>`;
const buttonStyle =
  `font: 15px ${face('600SemiBold')}; min-height: 44px; padding: 0 12px; border: 0; border-radius: 10px;` +
  'background: none; cursor: pointer; color: ';
const buttonColors = { default: '#4eff12', cancel: '#d3deca', destructive: '#ff885c' };

export const showAlert = createAlerts(
  ({ title, message = '', buttons, cancelButton }) =>
    new Promise((resolve) => {
      const dialog = document.createElement('dialog');
      dialog.setAttribute('role', 'alertdialog');
      dialog.setAttribute('aria-label', title);
      dialog.style.cssText = frame;
      dialog.innerHTML = content;
      // The texts go in as `textContent` after the fixed markup is in place, so a "<" in a title
      // is shown as it is and isn't read as markup.
      dialog.querySelector('h2')!.textContent = title;
      dialog.querySelector('p')!.textContent = message;

      // One signal ends both key listeners on the document. If they stayed, they would keep
      // swallowing keys after the dialog has gone.
      const closing = new AbortController();
      const answer = (button: AlertButton) => {
        closing.abort();
        // Gives the focus back to where it was.
        dialog.close();
        dialog.remove();
        resolve(button);
      };
      const dismiss = () => {
        if (cancelButton) answer(cancelButton);
      };

      const elements = buttons.map((button) => {
        const element = document.createElement('button');
        element.textContent = button.text;
        element.style.cssText = buttonStyle + buttonColors[button.style ?? 'default'];
        element.addEventListener('click', () => answer(button));
        return element;
      });
      dialog.querySelector('footer')!.append(...elements);
      // The content fills the dialog, whose padding is 0, so a click has the dialog itself as its
      // target when it lands on the backdrop.
      dialog.addEventListener('click', ({ target }) => {
        if (target === dialog) dismiss();
      });

      // No key reaches the screen below: "Escape" would close a dialog there as well.
      const onKey = (event: KeyboardEvent) => {
        event.stopPropagation();
        // Other keys keep their default action, so that Enter and Space still press the focused
        // button.
        if (event.key !== 'Tab' && event.key !== 'Escape') return;
        event.preventDefault();
        // Waits for the release of the key. Were the dialog closed on "keydown", the listeners
        // would be gone by then and the "keyup" would reach the screen below.
        if (event.type === 'keyup' && event.key === 'Escape') dismiss();
        if (event.type === 'keydown' && event.key === 'Tab') {
          const focused = elements.findIndex((element) => element === document.activeElement);
          // Goes round in a circle. With three buttons, Tab on the last gives 3 % 3 = 0, the
          // first; Shift+Tab on the first gives -1, which `at` takes as the last.
          elements.at((focused + (event.shiftKey ? -1 : 1)) % elements.length)!.focus();
        }
      };
      document.addEventListener('keydown', onKey, { capture: true, signal: closing.signal });
      document.addEventListener('keyup', onKey, { capture: true, signal: closing.signal });

      document.body.append(dialog);
      // Puts the dialog above all else, and lets nothing below it take the focus.
      dialog.showModal();
    }),
);
