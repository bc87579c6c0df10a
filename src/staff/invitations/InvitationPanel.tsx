import { StyleSheet } from 'react-native';

import { type StaffInvitation, type StaffInvitePreview } from '@/core/api/records/staff';
import { formatDate } from '@/core/calendar';
import { formatPhone } from '@/core/domain/contacts';
import { formatRoleLabel } from '@/core/domain/staffRoles';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { IconInfo, InfoList } from '@/ui/card/InfoRow';
import { ItemRow } from '@/ui/card/ItemRow';
import { Tag } from '@/ui/card/Tag';
import { spacing } from '@/ui/theme/theme';

type InvitationPanelProps = {
  invitation: Omit<StaffInvitePreview, 'academy_id' | 'has_account'> &
    Partial<Pick<StaffInvitation, 'invited_by_name'>>;
  nextStep: string;
  /** What stands there for an invitation without contacts, or whose end can't be read. */
  unknown: { account: string; expiry: string };
};

/** Who invites whom to what, until when. */
export const InvitationPanel = ({ invitation, nextStep, unknown }: InvitationPanelProps) => {
  const { academy_name, academy_profile_image_url, staff_role, invited_name, invited_by_name, expires_at } = invitation;
  return (
    <Card style={styles.panel}>
      <ItemRow
        lead={<IconTile icon="office-building-outline" image={academy_profile_image_url} />}
        title={academy_name}
        note={<Tag tone="accent">{formatRoleLabel(staff_role)}</Tag>}
      />
      <InfoList>
        <IconInfo icon="account-outline" label="Invited person" value={invited_name} />
        <IconInfo
          icon="at"
          label="Invited account"
          value={invitation.invited_email || formatPhone(invitation.invited_phone) || unknown.account}
        />
        {invited_by_name && <IconInfo icon="account-arrow-right-outline" label="Invited by" value={invited_by_name} />}
        <IconInfo
          icon="calendar-clock-outline"
          label="Invite expires"
          value={Number.isNaN(Date.parse(expires_at)) ? unknown.expiry : formatDate(expires_at, 'D MMM YYYY, h:mm A')}
        />
        <IconInfo icon="arrow-right-circle-outline" label="Next step" value={nextStep} />
      </InfoList>
    </Card>
  );
};

const styles = StyleSheet.create({
  panel: { gap: spacing.lg },
});
