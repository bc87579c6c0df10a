import { StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
import { useEntered, useField } from '@/core/data/useFields';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { documentUpload } from '@/core/device/pickedImage';
import { formatPhone } from '@/core/domain/contacts';
import { joinTexts } from '@/core/format';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { CheckRow } from '@/ui/form/CheckRow';
import { FieldFrame } from '@/ui/form/FieldFrame';
import { FormField } from '@/ui/form/FormField';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type AcademyForm, sportNamesOf } from './academyForm';
import { type StepProps } from './stepProps';

export function LicenseStep({ form, say }: StepProps) {
  const { fields, change } = form;
  const [documentName] = useField(fields.licenseDocumentName);
  const [hasAccepted, accept] = useField(fields.hasAcceptedDeclaration);

  const handlePickLicenseDocument = async () => {
    say();
    try {
      const image = await pickImageForUpload({ aspect: [4, 3], quality: 0.82 });
      if (image) change({ licenseDocumentName: image.fileName, licenseDocument: documentUpload(image) });
    } catch (reason) {
      say(phoneErrorText(reason, 'Unable to select license document.'));
    }
  };

  return (
    <>
      <HeadingText>License & review</HeadingText>
      <FormField
        required
        label="License / registration number"
        icon="card-account-details-outline"
        placeholder="Enter license number"
        autoCapitalize="characters"
        field={fields.licenseNumber}
      />
      <FormField
        label="Issuing authority"
        icon="shield-check-outline"
        placeholder="Local sports authority"
        autoCapitalize="words"
        field={fields.licenseAuthority}
      />

      <FieldFrame
        required
        label="License document"
        icon={documentName ? 'file-check-outline' : 'file-upload-outline'}
        hint="Add a clear photo or scan. PDF support can come later."
      >
        <DimmingPressable onPress={handlePickLicenseDocument} style={styles.document}>
          <Text numberOfLines={2} look="entry">
            {documentName || 'Upload license document'}
          </Text>
        </DimmingPressable>
      </FieldFrame>

      <Card tone="forest" style={styles.review}>
        {reviewed.map((line) => (
          <ReviewLine key={line.label} form={form} {...line} />
        ))}
      </Card>

      <CheckRow checked={hasAccepted} onChange={accept}>
        I confirm that I am authorized to register and manage this academy on Kevrando.
      </CheckRow>
    </>
  );
}

type Reviewed = { label: string; text: (entered: AcademyForm) => string };

const reviewed: Reviewed[] = [
  { label: 'Owner', text: ({ fullName }) => fullName || 'Not added' },
  { label: 'Contact', text: ({ email, phone }) => `${email || 'No email'} · ${formatPhone(phone) || 'No mobile'}` },
  { label: 'Academy', text: ({ academyName }) => academyName || 'Not added' },
  { label: 'Sports', text: (entered) => joinTexts(sportNamesOf(entered)) || 'Not selected' },
  {
    label: 'Location',
    text: ({ branchName, city, locationConfirmed }) =>
      `${joinTexts([branchName, city]) || 'Not added'} · ${locationConfirmed ? 'Confirmed' : 'Draft — confirmation needed'}`,
  },
];

const ReviewLine = ({ form, label, text }: Reviewed & Pick<StepProps, 'form'>) => {
  const value = useEntered(form, text);
  return (
    <View>
      <Text look="fieldLabel" color="muted">
        {label}
      </Text>
      <Text look="value">{value}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  document: { flex: 1, justifyContent: 'center', paddingHorizontal: spacing.lg },
  review: { gap: spacing.md },
});
