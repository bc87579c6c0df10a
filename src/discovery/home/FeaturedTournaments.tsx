import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type Tournament } from '@/core/api/records/tournament';
import { formatDate } from '@/core/calendar';
import { useTime } from '@/core/data/useTime';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { entryFee, getTournamentRegistrationLabel } from '@/tournaments/shared/tournamentTexts';
import { PressableCard } from '@/ui/card/PressableCard';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { HomeSectionHeader } from './HomeSectionHeader';

type FeaturedTournamentsProps = {
  sportName?: string;
  items: Tournament[];
  isLoading: boolean;
  error?: string;
  viewAllHref: Route;
  onRetry: () => void;
};

/** Absent when there is nothing to tell. */
export function FeaturedTournaments({
  sportName,
  items,
  isLoading,
  error,
  viewAllHref,
  onRetry,
}: FeaturedTournamentsProps) {
  const now = useTime();
  if (!isLoading && error === undefined && items.length === 0) return null;
  const hasViewAll = !isLoading && items.length > 0;
  return (
    <View style={styles.section}>
      <HomeSectionHeader
        title={sportName ? `Featured ${sportName} Tournaments` : 'Featured Tournaments'}
        viewAll={hasViewAll ? { label: 'View all featured tournaments', href: viewAllHref } : undefined}
        rightSlot={isLoading && <LabelText style={styles.loading}>Loading</LabelText>}
      />
      {isLoading && <StateCard title="Loading tournaments" body="Fetching upcoming competitions." />}
      {error !== undefined && <FailureCard title="Could not load tournaments" reason={error} onRetry={onRetry} />}
      {!isLoading &&
        error === undefined &&
        items.map((tournament) => <TournamentCard key={tournament.id} tournament={tournament} now={now} />)}
    </View>
  );
}

function TournamentCard({ tournament, now }: { tournament: Tournament; now: Date }) {
  const router = useRouter();
  const open = () =>
    openRoute(router, { pathname: '/tournament/[id]', params: { id: tournament.id, from: '/(player)/home' } });
  return (
    <PressableCard onPress={open} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Icon name="calendar-check" size={15} color={colors.lime} />
            <Text look="caption" color="textSoft">
              {getTournamentRegistrationLabel(tournament, now)}
            </Text>
          </View>
          <Text numberOfLines={2} look="sectionTitle">
            {tournament.name}
          </Text>
        </View>
        <View style={styles.entry}>
          <Text look="caption">Entry</Text>
          <Text look="sectionTitle" color="lime">
            {entryFee(tournament)}
          </Text>
        </View>
      </View>
      <View style={[styles.row, styles.foot]}>
        <View style={styles.line}>
          <Icon name="calendar-outline" size={16} color={colors.muted} />
          <Text look="caption">{formatDate(tournament.start_date, 'MMM D')}</Text>
        </View>
        <View style={styles.line}>
          <LabelText>Details</LabelText>
          <Icon name="chevron-right" size={16} color={colors.lime} />
        </View>
      </View>
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  loading: { color: colors.muted },
  card: { gap: spacing.md },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  entry: { alignItems: 'flex-end' },
  foot: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
