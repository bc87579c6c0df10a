import { useState } from 'react';

import { type Bounds, digitsOf, displayDraft, draftFrom, judgeDraft } from './dateDraft';

type DateDraftOptions = Bounds & { value: string; onChange: (value: string) => void };

/** A date between the field, where it is typed, and the screen, which holds it once it is complete and accepted. */
export function useDateDraft({ value, onChange, ...bounds }: DateDraftOptions) {
  const [digits, setDigits] = useState(() => draftFrom(value));
  const [emitted, setEmitted] = useState(value);
  const [seen, setSeen] = useState(value);
  if (value !== seen) {
    setSeen(value);
    // The screen's echo of what was typed leaves the typing alone; a value of its own replaces it.
    if (value !== emitted) {
      setDigits(draftFrom(value));
      setEmitted(value);
    }
  }

  const type = (text: string) => {
    const typed = digitsOf(text);
    const date = judgeDraft(typed, bounds).value ?? '';
    setDigits(typed);
    setEmitted(date);
    onChange(date);
  };

  return { text: displayDraft(digits), refusal: judgeDraft(digits, bounds).refusal, type };
}
