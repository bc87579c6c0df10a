import { type ReactNode } from 'react';

import { AuthField } from '@/ui/form/AuthField';
import { HeadingText } from '@/ui/text/HeadingText';

import { type StepForm } from './useAcademyForm';

export const ProfileStep = ({ state: { fields, isLocked }, children }: { state: StepForm; children?: ReactNode }) => (
  <>
    <HeadingText>Academy details</HeadingText>
    <AuthField
      required
      label="Academy name"
      icon="office-building-outline"
      placeholder="Riverside Sports Academy"
      autoCapitalize="words"
      field={fields.academyName}
      editable={!isLocked}
    />
    <AuthField
      label="Academy description"
      icon="text-box-outline"
      placeholder="Tell players what your academy is known for"
      variant="paragraph"
      field={fields.academyDescription}
      editable={!isLocked}
    />
    {children}
  </>
);
