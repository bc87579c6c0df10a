/** For a field that arranges the digits typed into it: the browser would put the caret at the end. */
export function keepCaret({ target }: { target: unknown }) {
  const field = target as HTMLInputElement;
  const typed = field.value;
  const digitsBefore = typed.slice(0, field.selectionStart!).replaceAll(/\D/g, '').length;

  queueMicrotask(() => {
    if (field.value === typed) return;
    // Those that are too many have gone.
    const place = new RegExp(`^(\\D*\\d){0,${digitsBefore}}`).exec(field.value)![0].length;
    field.setSelectionRange(place, place);
  });
}
