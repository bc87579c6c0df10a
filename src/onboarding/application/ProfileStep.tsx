import { AuthField } from '@/ui/form/AuthField';
import { HeadingText } from '@/ui/text/HeadingText';

import { type StepProps } from './wizardSteps';

export const ProfileStep = ({ form: { fields }, publicVisual }: StepProps) => (
  <>
    <HeadingText>Academy details</HeadingText>
    <AuthField
      required
      label="Academy name"
      icon="office-building-outline"
      placeholder="Riverside Sports Academy"
      autoCapitalize="words"
      field={fields.academyName}
    />
    <AuthField
      label="Academy description"
      icon="text-box-outline"
      placeholder="Tell players what your academy is known for"
      lines={4}
      field={fields.academyDescription}
    />
    {publicVisual}
  </>
);
