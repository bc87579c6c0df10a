import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type AcademyMembership } from '@/core/api/records/staff';
import { academyLabel } from '@/core/domain/academyViews';
import { useAuth } from '@/core/session/AuthProvider';
import { PartnerNotificationButton } from '@/partner-home/shared/PartnerNotificationButton';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { WorkspaceAvatar } from './WorkspaceAvatar';
import { WorkspacePicker } from './WorkspacePicker';
import { standingOf } from './workspaceStanding';

type PartnerWorkspaceHeaderProps = {
  /** The academies of the login, in the order of the switcher. */
  workspaces?: AcademyMembership[];
  /** Makes another academy the active one. Without it there is no switcher. */
  onSwitch?: (membership: AcademyMembership) => Promise<void>;
};

/** Says in which academy the user works, and lets them change to another one. */
export function PartnerWorkspaceHeader({ workspaces = [], onSwitch }: PartnerWorkspaceHeaderProps) {
  const { session } = useAuth();
  const [isPicking, setIsPicking] = useState(false);
  const name = academyLabel(session?.academyName);
  const current = workspaces.find(({ academy_id }) => academy_id === session?.academyId);
  const standing = standingOf(session?.academyOnboardingStatus);
  const canSwitch = workspaces.length > 1 && onSwitch !== undefined;

  const about = (
    <>
      <View style={styles.line}>
        <Text look="label" color="muted" numberOfLines={1} style={styles.label}>
          Academy workspace
        </Text>
        <View style={styles.tag}>
          <Tag tone={standing.tone}>{standing.label}</Tag>
        </View>
      </View>
      <View style={styles.line}>
        <Text look="cardTitle" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.name}>
          {name}
        </Text>
        {canSwitch && <Icon name="chevron-down" size={18} color={colors.textSoft} />}
      </View>
    </>
  );

  return (
    <View style={styles.header}>
      <WorkspaceAvatar name={name} imageUrl={current?.profile_image_url} />
      {canSwitch ? (
        <DimmingPressable
          aria-label={`Current academy ${name}. Switch academy`}
          onPress={() => setIsPicking(true)}
          style={styles.about}
        >
          {about}
        </DimmingPressable>
      ) : (
        <View style={styles.about}>{about}</View>
      )}
      <PartnerNotificationButton />
      {onSwitch && (
        <WorkspacePicker
          visible={isPicking}
          workspaces={workspaces}
          activeAcademyId={session?.academyId}
          onSwitch={onSwitch}
          onClose={() => setIsPicking(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingBottom: spacing.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  about: { flex: 1, justifyContent: 'center', minWidth: 0, minHeight: 44, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // Close enough to stand beside the tag on a narrow phone, too.
  label: { flexShrink: 1, letterSpacing: 0.5 },
  // One no wider than its words has no room to say that some are missing.
  name: { flex: 1 },
  // The text beside it makes room.
  tag: { flexShrink: 0 },
});
