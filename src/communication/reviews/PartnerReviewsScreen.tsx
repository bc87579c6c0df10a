import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Card } from '@/ui/card/Card';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatAverage } from './formatAverage';
import { PlayerReviewCard } from './PlayerReviewCard';

const loadRatings = (academyId: string) => academyApi.listRatings(academyId, 100);

/** What the players think of the academy, for its staff. */
export function PartnerReviewsScreen() {
  const router = useRouter();
  const { academyId, academyName } = useAuth().session ?? {};
  const { from } = useRouteParams('/partner-reviews');
  const reviews = useLoad(loadRatings, academyId && [academyId], { failure: 'Unable to load academy reviews.' });
  const { data: ratings = [] } = reviews;
  return (
    <ListScreen
      load={reviews}
      hidesOldRows
      items={ratings}
      renderItem={(review) => <PlayerReviewCard review={review} />}
      loading={{ icon: 'timer-sand', title: 'Loading reviews', body: 'Fetching player feedback.' }}
      failure={{ title: 'Could not load reviews' }}
      empty={noReviews}
    >
      <ScreenHeader
        embedded
        title="REVIEWS"
        subtitle={academyName || 'Academy feedback'}
        onBack={() => navigateBack(router, from, '/(coach)/profile')}
      />
      <Card style={styles.summary}>
        <Figure
          icon={ratings.length > 0 ? 'star' : 'star-outline'}
          value={formatAverage(ratings)}
          label="Average rating"
        />
        <Figure value={String(ratings.length)} label={ratings.length === 1 ? 'Player review' : 'Player reviews'} />
      </Card>
    </ListScreen>
  );
}

const Figure = ({ icon, value, label }: { icon?: IconName; value: string; label: string }) => (
  <View style={styles.figure}>
    <View style={styles.value}>
      {icon && <Icon name={icon} size={22} color={colors.lime} />}
      <Text look="figure">{value}</Text>
    </View>
    <Text look="caption">{label}</Text>
  </View>
);

const noReviews = {
  icon: 'star-outline',
  title: 'No reviews yet',
  body: 'Player ratings will appear here after they attend an academy plan.',
} as const;

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', gap: spacing.md },
  figure: { flex: 1, alignItems: 'center', gap: spacing.xs },
  value: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
