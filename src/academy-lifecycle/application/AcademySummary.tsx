import { StyleSheet, View } from 'react-native';

import { type AuthSession } from '@/core/session/authSession';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { getSportMeta, getSubmissionId } from './applicationStatus';

type AcademySummaryProps = { session: AuthSession; academyId: string; name: string; hasReference: boolean };

/** Which academy it is, and what to call its application on the phone. */
export function AcademySummary({ session, academyId, name, hasReference }: AcademySummaryProps) {
  const { academyReviewSubmissionVersion: version = 0 } = session;
  const sport = getSportMeta(session.academySportType);
  return (
    <Card style={styles.card}>
      <Fact label="Academy name">{name}</Fact>
      <View style={styles.row}>
        <Fact label="Primary sport">{sport.name}</Fact>
        <Icon name={sport.icon} size={26} color={colors.lime} />
      </View>
      {hasReference && (
        <View style={styles.row}>
          <Fact label={session.academyOnboardingStatus === 'draft' ? 'Application reference' : 'Submission reference'}>
            {getSubmissionId(academyId)}
          </Fact>
          {version > 0 && <Tag>{`V${version}`}</Tag>}
        </View>
      )}
    </Card>
  );
}

const Fact = ({ label, children }: { label: string; children: string }) => (
  <View style={styles.fact}>
    <LabelText color="muted">{label}</LabelText>
    <Text look="value">{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fact: { flexGrow: 1, flexShrink: 1, gap: spacing.xs },
});
