import { type ReactNode } from 'react';

import { type Form } from '@/core/data/useFields';

import { type AcademyForm } from './academyForm';
import { type LocationSearch } from './useLocationSearch';

/** A login is created, is there already, or has applied before and looks at the academy again. */
export type ApplicationMode = 'new login' | 'existing owner' | 'edit';

export type StepProps = {
  mode: ApplicationMode;
  form: Form<AcademyForm>;
  /** In the one place that the wizard has for messages; without one, it takes the last away. */
  say: (message?: string) => void;
  search: LocationSearch;
  /** Part of the academy's own step. */
  publicVisual?: ReactNode;
};
