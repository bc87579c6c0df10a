import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';

import { type AcademyMembership } from '@/core/api/records/staff';
import { formatRole } from '@/core/domain/staffRoles';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ItemRow } from '@/ui/card/ItemRow';
import { PieceBoundary } from '@/ui/loading/PieceBoundary';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';

import { WorkspaceAvatar } from './WorkspaceAvatar';
import { standingOf } from './workspaceStanding';

type WorkspacePickerProps = {
  visible: boolean;
  workspaces: AcademyMembership[];
  activeAcademyId?: string;
  onSwitch: (membership: AcademyMembership) => Promise<void>;
  onClose: () => void;
};

const CLOSE = 'Close academy switcher';

/** The academies of the login. It closes as soon as another one is active. */
export function WorkspacePicker({ visible, workspaces, activeAcademyId, onSwitch, onClose }: WorkspacePickerProps) {
  const [switchingId, setSwitchingId] = useState<string>();

  const choose = async (membership: AcademyMembership) => {
    if (membership.academy_id === activeAcademyId) {
      onClose();
      return;
    }
    setSwitchingId(membership.academy_id);
    // A failure leaves the list as it was, to choose again.
    const hasSwitched = await onSwitch(membership).then(
      () => true,
      () => false,
    );
    setSwitchingId(undefined);
    if (hasSwitched) onClose();
  };

  return (
    <BottomSheet visible={visible} aria-label="Switch academy" closeLabel={CLOSE} onClose={onClose}>
      <SheetHead
        title="Switch academy"
        note="Choose an academy workspace to open."
        closeLabel={CLOSE}
        onClose={onClose}
      />
      <ScrollView style={styles.list}>
        {workspaces.map((membership, index) => (
          <PieceBoundary key={membership.academy_id}>
            <WorkspaceRow
              membership={membership}
              isFirst={index === 0}
              isCurrent={membership.academy_id === activeAcademyId}
              isSwitching={membership.academy_id === switchingId}
              onPress={() => void choose(membership)}
            />
          </PieceBoundary>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

type WorkspaceRowProps = {
  membership: AcademyMembership;
  isFirst: boolean;
  isCurrent: boolean;
  isSwitching: boolean;
  onPress: () => void;
};

function WorkspaceRow({ membership, isFirst, isCurrent, isSwitching, onPress }: WorkspaceRowProps) {
  const { academy_name, profile_image_url, staff_role, onboarding_status } = membership;
  const { label, color } = standingOf(onboarding_status);
  const role = formatRole(staff_role);
  return (
    <DimmingPressable
      aria-label={`${academy_name}, ${role}, ${label}`}
      aria-selected={isCurrent}
      disabled={isSwitching}
      onPress={onPress}
      style={[styles.row, !isFirst && styles.divided]}
    >
      <ItemRow
        lead={<WorkspaceAvatar name={academy_name} imageUrl={profile_image_url} isCurrent={isCurrent} />}
        title={academy_name}
        note={
          <Text look="caption">
            {role}
            <Text color={color}> • {label}</Text>
          </Text>
        }
      >
        {isSwitching ? (
          <ActivityIndicator size="small" color={colors.lime} />
        ) : isCurrent ? (
          <Icon name="check-circle" size={24} color={colors.lime} />
        ) : (
          <Icon name="chevron-right" size={20} color={colors.muted} />
        )}
      </ItemRow>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  // The sheet is no higher than 480.
  list: { maxHeight: 320 },
  row: { justifyContent: 'center', minHeight: 68 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
