import { type ReactNode } from 'react';

import { AuthField } from '@/ui/form/AuthField';
import { HeadingText } from '@/ui/text/HeadingText';

import { type AcademyFormState } from './useAcademyForm';

export const ProfileStep = ({ state: { field }, children }: { state: AcademyFormState; children?: ReactNode }) => (
  <>
    <HeadingText>Academy details</HeadingText>
    <AuthField
      required
      label="Academy name"
      icon="office-building-outline"
      placeholder="Riverside Sports Academy"
      autoCapitalize="words"
      {...field('academyName')}
    />
    <AuthField
      label="Academy description"
      icon="text-box-outline"
      placeholder="Tell players what your academy is known for"
      variant="paragraph"
      {...field('academyDescription')}
    />
    {children}
  </>
);
