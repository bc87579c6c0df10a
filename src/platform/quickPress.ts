/** In ms. Android takes two taps within it for one double tap. */
const HASTE = 300;

let isHasty = false;

/**
 * Whether a press follows on the heels of the last one that has asked this. It was meant for the same thing, whatever has
 * come to stand under the finger since.
 */
export function isSecondPress() {
  if (isHasty) return true;
  // What one press does may ask more than once.
  queueMicrotask(() => {
    isHasty = true;
  });
  // The phone may be busy with the first press for long, and hands over the second when it has drawn the result.
  requestAnimationFrame(() =>
    setTimeout(() => {
      isHasty = false;
    }, HASTE),
  );
  return false;
}
