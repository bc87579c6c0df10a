/**
 * On a phone, a press belongs to what the finger has come down on, also when an alert slides under it before it leaves. A
 * browser forgets such a press. This runs in the page.
 */
export function holdPresses() {
  let pressed: HTMLElement | undefined;
  addEventListener(
    'mousedown',
    ({ target }) => {
      pressed = target as HTMLElement;
    },
    { capture: true },
  );
  addEventListener(
    'click',
    (event) => {
      // Keys and tests click without a place.
      const { clientX, clientY, pointerId } = event;
      if (!pressed || !(pointerId > 0) || event.composedPath().includes(pressed)) return;
      if (!document.elementsFromPoint(clientX, clientY).includes(pressed)) return;
      event.stopImmediatePropagation();
      pressed.click();
    },
    { capture: true },
  );
}
