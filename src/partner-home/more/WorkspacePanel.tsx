import { NoteCard } from '@/partner-home/shared/NoteCard';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Tag } from '@/ui/card/Tag';
import { LoadingSkeleton } from '@/ui/loading/LoadingSkeleton';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { type Partner } from './partner';
import { fullWorkspaceSummary } from './workspaceSummary';

type WorkspacePanelProps = {
  partner: Partner;
  isLoading: boolean;
  /** There may be an academy, but nobody has said which. */
  isUnknown: boolean;
};

/** The academy that is open. */
export function WorkspacePanel({ partner: { workspace, isWorkspaceOpen }, isLoading, isUnknown }: WorkspacePanelProps) {
  if (workspace) {
    return (
      <Card>
        <ItemRow
          lead={<IconTile icon="office-building-outline" image={workspace.profile_image_url} />}
          title={workspace.academy_name}
          subtitle={fullWorkspaceSummary(workspace)}
          note={
            workspace.has_pending_profile_revision && (
              <Tag tone="warning" icon="clock-outline">
                Changes pending
              </Tag>
            )
          }
        >
          {isWorkspaceOpen && <Icon name="check-circle" size={22} color={colors.lime} />}
        </ItemRow>
      </Card>
    );
  }
  if (isLoading) return <LoadingSkeleton count={2} />;
  return isUnknown ? (
    <NoteCard icon="cloud-alert-outline">Academy details are unavailable. Pull down to retry.</NoteCard>
  ) : (
    <NoteCard icon="office-building-outline">No active academy workspace is linked.</NoteCard>
  );
}
