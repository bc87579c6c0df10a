import { StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
import { useEntered, useField } from '@/core/data/useFields';
import { pickImageForUpload } from '@/core/device/imagePicker';
import { documentUpload } from '@/core/device/pickedImage';
import { joinTexts } from '@/core/format';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { AuthField } from '@/ui/form/AuthField';
import { Checkbox } from '@/ui/form/Checkbox';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { type AcademyForm, sportNamesOf } from './academyForm';
import { type StepProps } from './wizardSteps';

const DECLARATION = 'I confirm that I am authorized to register and manage this academy on Kevrando.';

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
  const toggle = () => accept(!hasAccepted);

  return (
    <>
      <HeadingText>License & review</HeadingText>
      <AuthField
        required
        label="License / registration number"
        icon="card-account-details-outline"
        placeholder="Enter license number"
        autoCapitalize="characters"
        field={fields.licenseNumber}
      />
      <AuthField
        label="Issuing authority"
        icon="shield-check-outline"
        placeholder="Local sports authority"
        autoCapitalize="words"
        field={fields.licenseAuthority}
      />

      <View style={styles.field}>
        <Text style={styles.label}>
          License document<Text style={styles.required}> *</Text>
        </Text>
        <DimmingPressable onPress={handlePickLicenseDocument} style={styles.document}>
          <Icon name={documentName ? 'file-check-outline' : 'file-upload-outline'} size={26} color={colors.lime} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.title}>
              {documentName || 'Upload license document'}
            </Text>
            <Text style={styles.hint}>Add a clear photo or scan. PDF support can come later.</Text>
          </View>
        </DimmingPressable>
      </View>

      <Card tone="forest" style={styles.review}>
        {reviewed.map((line) => (
          <ReviewLine key={line.label} form={form} {...line} />
        ))}
      </Card>

      <View style={styles.declaration}>
        <Checkbox label={DECLARATION} checked={hasAccepted} onPress={toggle} />
        <Text onPress={toggle} style={styles.statement}>
          {DECLARATION}
        </Text>
      </View>
    </>
  );
}

type Reviewed = { label: string; text: (entered: AcademyForm) => string };

const reviewed: Reviewed[] = [
  { label: 'Owner', text: ({ fullName }) => fullName || 'Not added' },
  { label: 'Contact', text: ({ email, phone }) => `${email || 'No email'} · ${phone || 'No mobile'}` },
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
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  label: {
    color: colors.muted,
    fontFamily: fonts.heading,
    fontSize: 11,
    letterSpacing: 1.4,
    textTransform: 'uppercase',
  },
  required: { color: colors.danger },
  document: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.border,
    borderRadius: radius.sm,
    backgroundColor: colors.backgroundRaised,
  },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 14, lineHeight: 20 },
  hint: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
  review: { gap: spacing.md },
  value: { marginTop: 2, color: colors.text, fontFamily: fonts.body, fontSize: 14, lineHeight: 20 },
  declaration: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  statement: { flex: 1, color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
});
