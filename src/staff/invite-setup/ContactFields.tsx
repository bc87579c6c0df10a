import { StyleSheet, View } from 'react-native';

import { type Fields, useField } from '@/core/data/useFields';
import { normalizeEmail, normalizeIndianMobile } from '@/core/domain/contacts';
import { IconButton } from '@/ui/button/IconButton';
import { ItemRow } from '@/ui/card/ItemRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { EmailField, PhoneField } from '@/ui/form/contactFields';
import { FormError } from '@/ui/form/FormError';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type Candidate, CONTACTS_MISSING, type InviteForm } from './inviteForm';
import { formatContactDisplay } from './inviteTexts';

/** Of a registered login, nobody types the contacts. */
export function ContactFields({ fields, disabled }: { fields: Fields<InviteForm>; disabled: boolean }) {
  const [candidate, setCandidate] = useField(fields.candidate);
  const [email] = useField(fields.email);
  const [phone] = useField(fields.phone);
  if (candidate) {
    return (
      <>
        <SelectedCoachCard {...candidate} onClear={disabled ? undefined : () => setCandidate(undefined)} />
        {!(candidate.email && candidate.phone) && <FormError>{CONTACTS_MISSING}</FormError>}
      </>
    );
  }
  return (
    <>
      <EmailField
        editable={!disabled}
        field={fields.email}
        complaint={email.trim() && !normalizeEmail(email) ? 'Enter a valid email address.' : undefined}
      />
      <PhoneField
        editable={!disabled}
        field={fields.phone}
        complaint={phone.trim() && !normalizeIndianMobile(phone) ? 'Enter a valid Indian mobile number.' : undefined}
      />
    </>
  );
}

const SelectedCoachCard = ({
  full_name,
  email,
  phone,
  profile_image_url,
  onClear,
}: Candidate & { onClear?: () => void }) => (
  <View style={styles.candidate}>
    <ItemRow
      lead={<ProfileAvatar size={38} name={full_name} profileImageUrl={profile_image_url} />}
      title={full_name}
      subtitle={formatContactDisplay(email, phone)}
    >
      {onClear && (
        <IconButton icon="close" size={20} label={`Invite somebody else than ${full_name}`} onPress={onClear} />
      )}
    </ItemRow>
  </View>
);

const styles = StyleSheet.create({
  candidate: {
    justifyContent: 'center',
    minHeight: 62,
    paddingLeft: spacing.md,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceSoft,
  },
});
