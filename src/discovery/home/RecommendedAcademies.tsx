import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { type Position } from '@/platform/location';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { spacing } from '@/ui/theme/theme';

import { homeAcademyViews } from './homeAcademies';
import { HomeAcademyCard } from './HomeAcademyCard';
import { HomeSectionHeader } from './HomeSectionHeader';

const from = '/(player)/home';

type RecommendedAcademiesProps = {
  sportName?: string;
  items: Academy[];
  isLoading: boolean;
  error?: string;
  /** Of the player. */
  position?: Position;
  onRetry: () => void;
  /** Between the heading and the academies. */
  children?: ReactNode;
};

export function RecommendedAcademies({
  sportName,
  items,
  isLoading,
  error,
  position,
  onRetry,
  children,
}: RecommendedAcademiesProps) {
  const router = useRouter();
  const academies = isLoading || error !== undefined ? undefined : homeAcademyViews(items, position);
  const search: Route = { pathname: '/search', params: { from, tab: 'academies', query: sportName, sport: sportName } };

  return (
    <View style={styles.section}>
      <HomeSectionHeader
        title={sportName ? `Recommended ${sportName} Academies` : 'Recommended Academies'}
        viewAll={academies?.length ? { label: 'View all recommended academies', href: search } : undefined}
      />
      {children}
      {isLoading && <StateCard title="Loading academies" body="Finding approved academies near you." />}
      {error !== undefined && <FailureCard title="Could not load academies" reason={error} onRetry={onRetry} />}
      {academies?.length === 0 && (
        <StateCard
          icon="shield-search"
          title={sportName ? `No ${sportName} academies live yet` : 'No academies live yet'}
          body={`Approved ${sportName ? `${sportName} ` : ''}academies will appear here as soon as they publish on Kevrando.`}
          actionLabel="Explore"
          actionIcon="compass-outline"
          actionHref={search}
        />
      )}
      {academies?.map((academy, index) => (
        <HomeAcademyCard
          key={academy.id}
          academy={academy}
          featured={index === 0}
          onPress={() =>
            openRoute(router, { pathname: '/academy/[id]', params: { id: academy.id, from, sport: sportName } })
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.md } });
