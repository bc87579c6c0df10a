import { useState } from 'react';

import { createForm } from '@/core/data/useFields';
import { createStore } from '@/core/store';

/**
 * What is entered in a sheet, for the component that draws the sheet. It begins afresh at each opening, and is still there
 * after another screen has lain over it, which takes away whatever the sheet holds itself.
 */
export function useSheetFields<Values extends object>(isOpen: boolean, initial: Values) {
  const begin = () => ({ isOpen, form: createForm(createStore(initial)) });
  const [opening, setOpening] = useState(begin);
  if (isOpen !== opening.isOpen) setOpening(isOpen ? begin() : { ...opening, isOpen });
  return opening.form;
}
