import { StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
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

import { type AcademyForm, selectedSports } from './academyForm';
import { type StepForm } from './useAcademyForm';

const DECLARATION = 'I confirm that I am authorized to register and manage this academy on Kevrando.';

export function LicenseStep({ state }: { state: StepForm }) {
  const { form, change, fields, isLocked, say } = state;
  const { licenseDocumentName, hasAcceptedDeclaration } = form;

  const handlePickLicenseDocument = async () => {
    say();
    try {
      const image = await pickImageForUpload({ aspect: [4, 3], quality: 0.82 });
      if (image) change({ licenseDocumentName: image.fileName, licenseDocument: documentUpload(image) });
    } catch (reason) {
      say(phoneErrorText(reason, 'Unable to select license document.'));
    }
  };
  const toggle = () => change({ hasAcceptedDeclaration: !hasAcceptedDeclaration });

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
        editable={!isLocked}
      />
      <AuthField
        label="Issuing authority"
        icon="shield-check-outline"
        placeholder="Local sports authority"
        autoCapitalize="words"
        field={fields.licenseAuthority}
        editable={!isLocked}
      />

      <View style={styles.field}>
        <Text style={styles.label}>
          License document<Text style={styles.required}> *</Text>
        </Text>
        <DimmingPressable onPress={handlePickLicenseDocument} style={styles.document}>
          <Icon
            name={licenseDocumentName ? 'file-check-outline' : 'file-upload-outline'}
            size={26}
            color={colors.lime}
          />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.title}>
              {licenseDocumentName || 'Upload license document'}
            </Text>
            <Text style={styles.hint}>Add a clear photo or scan. PDF support can come later.</Text>
          </View>
        </DimmingPressable>
      </View>

      <Review form={form} />

      <View style={styles.declaration}>
        <Checkbox label={DECLARATION} checked={hasAcceptedDeclaration} onPress={toggle} />
        <Text onPress={toggle} style={styles.statement}>
          {DECLARATION}
        </Text>
      </View>
    </>
  );
}

const Review = ({ form }: { form: AcademyForm }) => (
  <Card tone="forest" style={styles.review}>
    <ReviewLine label="Owner" value={form.fullName || 'Not added'} />
    <ReviewLine label="Contact" value={`${form.email || 'No email'} · ${form.phone || 'No mobile'}`} />
    <ReviewLine label="Academy" value={form.academyName || 'Not added'} />
    <ReviewLine label="Sports" value={joinTexts(selectedSports(form).map(({ name }) => name)) || 'Not selected'} />
    <ReviewLine
      label="Location"
      value={`${joinTexts([form.branchName, form.city]) || 'Not added'} · ${
        form.locationConfirmed ? 'Confirmed' : 'Draft — confirmation needed'
      }`}
    />
  </Card>
);

const ReviewLine = ({ label, value }: { label: string; value: string }) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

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
