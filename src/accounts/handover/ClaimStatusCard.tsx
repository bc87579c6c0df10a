import { StyleSheet, View } from 'react-native';

import { formatExpiry } from '@/accounts/shared/formatExpiry';
import { type AccountClaim } from '@/core/api/records/accountClaim';
import { formatPhone } from '@/core/domain/contacts';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { describeClaim } from './claimTexts';

type ClaimStatusCardProps = {
  claim: AccountClaim;
  canManage: boolean;
  isWorking: boolean;
  onResend: () => void;
  onCancel: () => void;
};

/** An invitation that is under way. */
export function ClaimStatusCard({ claim, canManage, isWorking, onResend, onCancel }: ClaimStatusCardProps) {
  const { label, body } = describeClaim(claim);
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Tag tone="accent">{label}</Tag>
        <Text look="caption">Expires {formatExpiry(claim.expires_at, 'D MMM YYYY')}</Text>
      </View>
      <HeadingText look="sectionTitle">Invitation sent to {claim.player_name}</HeadingText>
      <Text look="cardText">{body}</Text>
      <ContactRow icon="email-outline" contact={claim.invited_email} isVerified={claim.email_verified} />
      <ContactRow icon="phone-outline" contact={formatPhone(claim.invited_phone)} isVerified={claim.phone_verified} />
      {canManage && (
        <View style={styles.actions}>
          <Button
            small
            tone="outline"
            icon="email-sync-outline"
            loading={isWorking}
            onPress={onResend}
            style={styles.half}
          >
            RESEND
          </Button>
          <Button small tone="danger" icon="close" disabled={isWorking} onPress={onCancel} style={styles.half}>
            CANCEL
          </Button>
        </View>
      )}
    </Card>
  );
}

type ContactRowProps = { icon: IconName; contact: string; isVerified: boolean };

const ContactRow = ({ icon, contact, isVerified }: ContactRowProps) => (
  <View style={styles.contact}>
    <Icon name={icon} size={18} color={colors.textSoft} />
    <Text numberOfLines={1} look="cardText" style={styles.text}>
      {contact}
    </Text>
    <View accessible role="img" aria-label={isVerified ? 'Verified' : 'Not verified yet'}>
      <Icon
        name={isVerified ? 'check-circle-outline' : 'clock-outline'}
        size={18}
        color={isVerified ? colors.lime : colors.textSoft}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
  contact: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { flex: 1 },
  actions: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
});
