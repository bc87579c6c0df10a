import { StyleSheet, View } from 'react-native';

import { type Account } from '@/core/api/records/account';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { usePress } from '@/ui/button/usePress';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { describeCoachProfile } from './coachGaps';
import { ProfileCompletion } from './ProfileCompletion';

/** Absent once the profile is full. */
export function CoachCompletionCard({ account }: { account: Account }) {
  const { percent, next, linkText, href } = describeCoachProfile(account);
  const open = usePress({ href });
  if (percent === 100) return null;
  return (
    <DimmingPressable
      aria-label={`Coach profile ${percent}% complete`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      onPress={open}
    >
      <ProfileCompletion title="Profile completion" subtitle={`Next: ${next}`} percent={percent}>
        <View style={styles.link}>
          <Text look="action">{linkText}</Text>
          <Icon name="arrow-right" size={16} color={colors.lime} />
        </View>
      </ProfileCompletion>
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({ link: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs } });
