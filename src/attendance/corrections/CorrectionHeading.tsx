import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type AttendanceCorrectionRequest, type CorrectionStatus } from '@/core/api/records/attendance';
import { lookUp } from '@/core/lookUp';
import { Tag, type TagTone } from '@/ui/card/Tag';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

const tones: Record<CorrectionStatus, TagTone> = {
  pending: 'warning',
  approved: 'accent',
  rejected: 'danger',
  cancelled: 'neutral',
};

type CorrectionHeadingProps = {
  request: AttendanceCorrectionRequest;
  /** Before the texts. */
  picture: ReactNode;
  title: string;
  subtitle: string;
  /** Of the status, in place of its own. */
  tone?: TagTone;
  /** Who looks after players sees which of them are minors. */
  tellsMinors?: boolean;
};

/** What a request is about, and how it stands. */
export const CorrectionHeading = ({
  request: { status, player_is_minor },
  picture,
  title,
  subtitle,
  tone = lookUp(tones, status) ?? 'neutral',
  tellsMinors,
}: CorrectionHeadingProps) => (
  <View style={styles.heading}>
    {picture}
    <View style={styles.texts}>
      <View style={styles.title}>
        <Text look="cardTitle" style={styles.name}>
          {title}
        </Text>
        {tellsMinors && player_is_minor && <Tag>MINOR</Tag>}
      </View>
      <Text look="caption">{subtitle}</Text>
    </View>
    <Tag tone={tone}>{status.toUpperCase()}</Tag>
  </View>
);

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  // A long name takes the line for itself.
  texts: { flex: 1, minWidth: 140, gap: 2 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
