import { StyleSheet, View } from 'react-native';

import { type Account } from '@/core/api/records/account';
import { type Form, useEntered } from '@/core/data/useFields';
import { getCoachProfileCompletion } from '@/core/domain/coachProfileCompletion';
import { Card } from '@/ui/card/Card';
import { ProgressBar } from '@/ui/card/ProgressBar';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type CoachProfileForm } from './coachProfileForm';

/** From here on it looks good. */
const GOOD = 80;

type CompletionCardProps = { account: Account; form: Pick<Form<CoachProfileForm>, 'subscribe' | 'values'> };

/** How much of the profile there is with what has been entered, saved or not. */
export function CompletionCard({ account, form }: CompletionCardProps) {
  const completionOf = (entered: CoachProfileForm) =>
    getCoachProfileCompletion({ ...account, ...account.coach_profile, ...entered });
  const percent = useEntered(form, (entered) => completionOf(entered).percent);
  const next = useEntered(form, (entered) => completionOf(entered).missing.slice(0, 3).join(', '));
  return (
    <Card tone="forest" style={styles.card}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <Text look="display">{`${percent}%`}</Text>
          <Text look="label">Profile complete</Text>
        </View>
        <Icon
          name={percent >= GOOD ? 'shield-check-outline' : 'clipboard-text-outline'}
          size={32}
          color={colors.lime}
        />
      </View>
      <ProgressBar percent={percent} />
      <Text look="cardText">{next ? `Next: ${next}` : 'Your V1 profile has the core details academies need.'}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { gap: 2 },
});
