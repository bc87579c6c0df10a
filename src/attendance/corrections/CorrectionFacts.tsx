import { type ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { Card } from '@/ui/card/Card';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';

import { dayText, issueText, momentText } from './correctionTexts';

type CorrectionFactsProps = Pick<ComponentProps<typeof SectionCard>, 'icon'> & {
  request: AttendanceCorrectionRequest;
  /** Over what the player has written. */
  noteTitle: string;
};

/** What the player has asked for. */
export const CorrectionFacts = ({ request, icon, noteTitle }: CorrectionFactsProps) => (
  <>
    <SectionCard icon={icon} title="REQUEST DETAILS">
      <InfoList>
        <InfoRow label="Issue" value={issueText(request.issue_category)} />
        <InfoRow label="Session date" value={dayText(request.session_date)} />
        <InfoRow label="Batch" value={request.batch_name} />
        <InfoRow label="Submitted" value={momentText(request.created_at)} />
      </InfoList>
    </SectionCard>
    <NoteCard title={noteTitle}>{request.description}</NoteCard>
  </>
);

export const NoteCard = ({ title, children }: { title: string; children: string }) => (
  <Card>
    <LabelText>{title}</LabelText>
    <Text look="body">{children}</Text>
  </Card>
);

/** Who has decided, and when. */
export const ReviewerLine = ({ request: { reviewed_at, reviewed_by_name } }: Pick<CorrectionFactsProps, 'request'>) =>
  reviewed_at && (
    <Text look="caption" style={styles.reviewer}>
      {`Reviewed by ${reviewed_by_name || 'academy staff'} · ${momentText(reviewed_at)}`}
    </Text>
  );

const styles = StyleSheet.create({ reviewer: { textAlign: 'center' } });
