import { StyleSheet, View } from 'react-native';

import { type StaffMember } from '@/core/api/records/staff';
import { formatRole } from '@/core/domain/staffRoles';
import { inviteStep } from '@/staff/shared/nextStep';
import { standingOf } from '@/staff/shared/standing';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Tag } from '@/ui/card/Tag';
import { MenuButton } from '@/ui/overlay/MenuButton';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { contactOf, getRosterDisplayName, roleIcon } from './rosterRules';

type StaffRosterCardProps = {
  member: StaffMember;
  /** Its menu offers neither an invitation nor a removal. */
  hasFewOptions: boolean;
  onPress: (member: StaffMember) => void;
  /** Gets where the menu's button ends, from the top of the window. */
  onMenu: (member: StaffMember, below: number) => void;
};

export function StaffRosterCard({ member, hasFewOptions, onPress, onMenu }: StaffRosterCardProps) {
  const { profile_image_url, staff_role, status, has_active_invite } = member;
  const name = getRosterDisplayName(member);
  // Who has left waits for a new invitation, like a draft.
  const { label, tone } = standingOf(status === 'active' ? status : 'pending', has_active_invite);
  return (
    <View>
      <PressableCard onPress={() => onPress(member)}>
        <ItemRow
          lead={
            <IconTile
              icon={roleIcon(staff_role)}
              color={status === 'active' ? 'lime' : 'muted'}
              image={profile_image_url}
            />
          }
          title={name}
          subtitle={`${formatRole(staff_role)}\n${contactOf(member)}`}
          note={
            <View style={styles.note}>
              <Tag tone={tone}>{label}</Tag>
              {status === 'pending' && (
                <View style={styles.step}>
                  <Text look="action">{inviteStep(member)}</Text>
                  <Icon name="chevron-right" size={16} color={colors.lime} />
                </View>
              )}
            </View>
          }
        >
          <View style={styles.besideMenu} />
        </ItemRow>
      </PressableCard>
      <MenuButton
        label={`Options for ${name}`}
        onOpen={(below) => onMenu(member, below)}
        style={[styles.menu, hasFewOptions && styles.faint]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md, paddingTop: spacing.xs },
  step: { flexDirection: 'row', alignItems: 'center' },
  besideMenu: { width: 24 },
  menu: { position: 'absolute', top: spacing.xs, right: spacing.xs },
  faint: { opacity: 0.5 },
});
