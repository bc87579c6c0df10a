/*
 * Lists the steps of the wizard in the order in which they are walked, each with the content it
 * shows and a check of its part of the form. A step is known by its index here, which
 * useWizardSteps holds as its state, so moving an entry changes what an index opens. A check gives
 * the message to show, or undefined when it finds nothing amiss. The function at the end brings a
 * number into the list's range: with five steps, 9 gives 4, -1 gives 0 and 2.7 gives 2.
 */
import { type ReactNode } from 'react';

import { partnerLoginComplaint } from '@/onboarding/registration/partnerLoginComplaint';

import { type AcademyForm } from './academyForm';
import { validateLocationFields } from './branchLocation';
import { LicenseStep } from './LicenseStep';
import { LocationStep } from './LocationStep';
import { OwnerStep } from './OwnerStep';
import { ProfileStep } from './ProfileStep';
import { SportsStep } from './SportsStep';
import { type ApplicationMode, type StepProps } from './stepProps';

type WizardStep = {
  name: string;
  Content: (props: StepProps) => ReactNode;
  /** The first complaint about what is entered. */
  complaint: (form: AcademyForm, mode: ApplicationMode) => string | undefined;
};

export const NO_SPORT = 'Select at least one sport for your academy.';

/**
 * Owner complains in 'new login' mode alone; in another mode it lets the form pass unread.
 */
export const wizardSteps: WizardStep[] = [
  {
    name: 'Owner',
    Content: OwnerStep,
    // The details of a login that is there already are locked.
    complaint: (form, mode) => (mode === 'new login' ? partnerLoginComplaint('academy_owner', form) : undefined),
  },
  {
    name: 'Academy',
    Content: ProfileStep,
    // A name of spaces alone trims to nothing and is refused.
    complaint: ({ academyName }) => (academyName.trim() ? undefined : 'Enter your academy name.'),
  },
  {
    name: 'Sports',
    Content: SportsStep,
    complaint: ({ selectedSportIds }) => (selectedSportIds.length > 0 ? undefined : NO_SPORT),
  },
  { name: 'Location', Content: LocationStep, complaint: validateLocationFields },
  {
    name: 'License',
    Content: LicenseStep,
    // Stops at the first gap, so a form with neither number nor document hears about the number.
    complaint: ({ licenseNumber, licenseDocumentName, hasAcceptedDeclaration }) => {
      if (!licenseNumber.trim()) return 'Enter your academy license or registration number.';
      if (!licenseDocumentName) return 'Upload a photo or scan of your academy license document.';
      return hasAcceptedDeclaration ? undefined : 'Confirm that you are authorized to register this academy.';
    },
  },
];

/** By which a screen that opens the wizard names the first step. */
export const getPartnerStepFromParam = (step = 0) => Math.min(Math.max(Math.trunc(step), 0), wizardSteps.length - 1);
