import { StyleSheet, View } from 'react-native';

import { type Batch } from '@/core/api/records/batch';
import { sportName } from '@/core/domain/sports';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type BatchHeadingProps = {
  batch?: Batch;
  /** Stand in until the batch is there. */
  name: string;
  sport?: string;
};

export function BatchHeading({ batch, name, sport }: BatchHeadingProps) {
  const shownSport = batch?.sport_type || sport;
  return (
    <View style={styles.batch}>
      <Text look="heading" numberOfLines={2} style={styles.text}>
        {batch?.name ?? name}
      </Text>
      {shownSport ? <Text look="value" color="lime">{`- ${sportName(shownSport)} -`}</Text> : null}
      {batch?.schedule_summary ? (
        <Text look="cardText" numberOfLines={2} style={styles.text}>
          {batch.schedule_summary}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  batch: { alignItems: 'center', gap: spacing.xs },
  text: { textAlign: 'center' },
});
