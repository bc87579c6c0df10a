/** In ms. Android takes two taps within it for one double tap. */
const HASTE = 300;

let isHasty = false;

/**
 * Whether a press follows on the heels of the last one that has asked this, or was remembered. It was meant for the same
 * thing, whatever has come to stand under the finger since.
 */
export function isSecondPress() {
  if (isHasty) return true;
  rememberPress();
  return false;
}

/** For a press that does its work at any pace, but after which something else may stand under the finger. */
export function rememberPress() {
  if (isHasty) return;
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
}
