import { useIsFocused, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type ManageableAcademy } from '@/core/api/records/academy';
import { useLoad } from '@/core/data/useLoad';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { hasSeenAcademyDecision, markAcademyDecisionSeen } from './seenDecisions';

/** Tells the owner of an academy how its application was decided, once on each device. */
export function AcademyDecisionModal({ academy }: { academy: ManageableAcademy }) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const { id, name, onboarding_status: status } = academy;
  const time = academy.approved_at ?? academy.updated_at;
  const isDecided = status === 'approved' || status === 'rejected';
  const seen = useLoad(hasSeenAcademyDecision, isDecided && time && [id, status, time], { when: isFocused });
  if (!isDecided) return null;

  const dismiss = async (next?: Route) => {
    // What the device can't remember is told again at the next return.
    const isRemembered = markAcademyDecisionSeen(id, status, time).catch(() => undefined);
    seen.put(true);
    await isRemembered;
    if (next) openRoute(router, next);
  };
  const isApproved = status === 'approved';
  const { color, glow, icon, title } = looks[status];

  return (
    <DialogCard
      aria-label={title}
      visible={isFocused && (seen.data === false || seen.error !== undefined)}
      staysOnPressOutside
      onClose={() => void dismiss()}
      style={[styles.card, { borderColor: color, boxShadow: glow }]}
    >
      <IconButton icon="close" size={20} label="Close" hitSlop={12} onPress={() => dismiss()} style={styles.close} />
      <View style={[styles.icon, { borderColor: color }]}>
        <Icon name={icon} size={32} color={color} />
      </View>
      <HeadingText style={[styles.centred, isApproved && { color }]}>{title}</HeadingText>
      {isApproved ? (
        <>
          <BodyText style={styles.centred}>
            {name} is now an official Kevrando academy. Player enrollment, attendance, plans, tournaments, and
            announcements are now unlocked.
          </BodyText>
          <Card>
            <Text look="label">WHAT&apos;S NOW AVAILABLE</Text>
            <FeatureRow icon="account-group-outline" label="Manage players and attendance" />
            <FeatureRow icon="file-document-outline" label="Publish academy plans" />
            <FeatureRow icon="trophy-outline" label="Run academy tournaments" />
          </Card>
          <Button icon="arrow-right" onPress={() => dismiss()}>
            Get started
          </Button>
        </>
      ) : (
        <>
          <BodyText style={styles.centred}>
            Review the administrator feedback, update your submitted details, and resubmit the application for
            verification.
          </BodyText>
          <Card>
            <Text look="label">ADMINISTRATOR FEEDBACK</Text>
            <Text look="value">
              {academy.kyc_notes?.trim() || 'Open your application to review the requested corrections.'}
            </Text>
          </Card>
          <Button
            icon="arrow-right"
            onPress={() => dismiss({ pathname: '/register', params: { mode: 'edit', step: 1 } })}
          >
            Update application
          </Button>
          <Button
            tone="outline"
            icon="help-circle-outline"
            onPress={() =>
              dismiss({
                pathname: '/support-ticket-create',
                params: {
                  category: 'onboarding',
                  subject: `Academy application support: ${name}`,
                  from: '/(coach)/home',
                },
              })
            }
          >
            Contact support
          </Button>
        </>
      )}
    </DialogCard>
  );
}

const looks: Record<'approved' | 'rejected', { color: string; glow?: string; icon: IconName; title: string }> = {
  approved: { color: colors.lime, glow: '0 0 28px #4EFF1240', icon: 'rocket-launch-outline', title: "YOU'RE LIVE!" },
  rejected: { color: colors.danger, icon: 'alert-outline', title: 'APPLICATION NEEDS CHANGES' },
};

const FeatureRow = ({ icon, label }: { icon: IconName; label: string }) => (
  <View style={styles.feature}>
    <IconTile small tinted icon={icon} />
    <Text look="value" style={styles.featureLabel}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { maxWidth: 430, borderWidth: 1 },
  close: { position: 'absolute', top: spacing.xs, right: spacing.xs },
  icon: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  centred: { textAlign: 'center' },
  feature: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  featureLabel: { flex: 1 },
});
