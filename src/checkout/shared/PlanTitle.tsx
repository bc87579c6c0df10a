/*
 * Centres a plan's name above that of its academy. The name is normalised by `titleCasePlan`,
 * which also turns a missing one into an empty text. A long name may take three lines and shrink
 * to 60% of its size before it is cut off.
 */
import { StyleSheet, View } from 'react-native';

import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { DisplayText } from '@/ui/text/DisplayText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { titleCasePlan } from './playerHistory';

/** What a screen about one plan begins with. */
export const PlanTitle = ({ enrollment }: { enrollment: EnrollmentSummary }) => (
  <View style={styles.title}>
    <DisplayText numberOfLines={3} adjustsFontSizeToFit minimumFontScale={0.6} style={styles.text}>
      {titleCasePlan(enrollment.plan_name)}
    </DisplayText>
    <Text look="cardText" color="muted" style={styles.text}>
      {`- ${enrollment.academy_name} -`}
    </Text>
  </View>
);

const styles = StyleSheet.create({ title: { gap: spacing.xs }, text: { textAlign: 'center' } });
