import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { usePlan } from '@/checkout/shared/usePlan';
import { academyApi } from '@/core/api/academyApi';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Card } from '@/ui/card/Card';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { RatingForm } from './RatingForm';

export function AcademyRatingScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const { academyId, enrollmentId, playerId, from, ...named } = useRouteParams('/academy-rating');
  const { history, enrollment } = usePlan({ playerId, enrollmentId }, '');
  // Until the plan is there. A link may name any other.
  const { academyName, planName } = history.isLoading ? named : {};
  const shownPlan = enrollment?.plan_name ?? planName;
  const alert = useTopAlert();
  const accessToken = session?.accessToken;
  const mine = useLoad(
    academyApi.getMyRating,
    academyId && playerId && accessToken && [academyId, playerId, accessToken],
    {
      failure: 'Unable to load your academy review.',
    },
  );
  const goBack = () => navigateBack(router, from, '/(player)/my-plan');

  return (
    <>
      <AppScreen>
        <ScreenHeader embedded title="RATE ACADEMY" onBack={goBack} />
        {academyId && playerId && enrollmentId ? (
          <Card style={styles.card}>
            <View style={styles.head}>
              <Icon name="star-outline" size={28} color={colors.lime} />
              <View style={styles.texts}>
                <LabelText>ACADEMY REVIEW</LabelText>
                <HeadingText>{enrollment?.academy_name ?? (academyName || 'Academy')}</HeadingText>
                {shownPlan ? (
                  <Text look="cardText" color="muted">
                    {shownPlan}
                  </Text>
                ) : null}
              </View>
            </View>
            {mine.isLoading ? (
              <StateCard title="Loading review" body="Checking if you already rated this academy." />
            ) : (
              <RatingForm
                key={`${academyId} ${playerId}`}
                rated={{ academyId, playerId, enrollmentId }}
                existing={mine.data ?? undefined}
                loadError={mine.error}
                alert={alert}
                onSubmitted={goBack}
              />
            )}
          </Card>
        ) : (
          <StateCard title="Missing review details" body="Open this from your plan details again." />
        )}
      </AppScreen>
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
