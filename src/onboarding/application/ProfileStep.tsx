import { FormField } from '@/ui/form/FormField';
import { HeadingText } from '@/ui/text/HeadingText';

import { type StepProps } from './stepProps';

export const ProfileStep = ({ form: { fields }, publicVisual }: StepProps) => (
  <>
    <HeadingText>Academy details</HeadingText>
    <FormField
      required
      label="Academy name"
      icon="office-building-outline"
      placeholder="Riverside Sports Academy"
      autoCapitalize="words"
      field={fields.academyName}
    />
    <FormField
      label="Academy description"
      icon="text-box-outline"
      placeholder="Tell players what your academy is known for"
      lines={4}
      field={fields.academyDescription}
    />
    {publicVisual}
  </>
);
