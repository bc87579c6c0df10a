import { StyleSheet, View } from 'react-native';

import { type PlayerProfile } from '@/core/api/records/player';
import { type Tournament } from '@/core/api/records/tournament';
import { titleCase } from '@/core/format';
import { getSportIcon } from '@/tournaments/shared/getSportIcon';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { getRequirementText } from './entryRules';

/** What is entered, and who may enter it. */
export const SetupHeading = ({ tournament, captain }: { tournament: Tournament; captain: PlayerProfile }) => (
  <View style={styles.heading}>
    <Icon name={getSportIcon(tournament.sport_type)} size={28} color={colors.lime} />
    <HeadingText numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.72} style={styles.title}>
      {`${titleCase(tournament.tournament_type)} Tournament`}
    </HeadingText>
    <Text look="cardText" color="muted">
      {getRequirementText(tournament, captain)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: spacing.xs },
  title: { textAlign: 'center', textTransform: 'uppercase' },
});
