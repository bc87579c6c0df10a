/** Makes a change that brings another screen, and lets the shown one fade into it. */
export function blendInto(change: () => void) {
  if (!document.startViewTransition || matchMedia('(prefers-reduced-motion)').matches) return change();
  const blending = document.startViewTransition(async () => {
    change();
    // The new screen is drawn in a task of its own.
    await new Promise((drawn) => setTimeout(drawn));
  });
  // A page in the background doesn't blend, and the change is made all the same.
  return void blending.ready.catch(() => undefined);
}
