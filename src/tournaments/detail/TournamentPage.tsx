import { useRouter } from 'expo-router';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Tournament } from '@/core/api/records/tournament';
import { APP_VARIANT, resolveMediaUrl } from '@/core/config';
import { useTime } from '@/core/data/useTime';
import { titleCase } from '@/core/format';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { StatusTag } from '@/tournaments/shared/StatusTag';
import { getPlayerTournamentDisplayStatus } from '@/tournaments/shared/tournamentStatus';
import { HeroCard } from '@/ui/card/HeroCard';
import { Tag } from '@/ui/card/Tag';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { getKevrandoImageSource } from '@/ui/picture/brandImages';
import { AppScreen, FOOT_ROOM } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { DisplayText } from '@/ui/text/DisplayText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { TournamentFacts } from './TournamentFacts';

type TournamentPageProps = {
  load: { data?: Tournament; isLoading: boolean; error?: string };
  /** A link that leads nowhere can't be tried again. */
  reload?: () => Promise<unknown>;
  from?: Route;
  /** Of the organiser, who sees what players will see. */
  isPreview?: boolean;
  /** Stands between the name and the facts: what keeps a player from entering. */
  notices?: ReactNode;
  /** At the foot of the screen, as soon as there is a tournament. */
  bar?: ReactNode;
};

/** Where tournaments are listed. */
const list: Route = APP_VARIANT === 'player' ? '/(player)/events' : '/partner-tournaments';

/** A tournament as everyone reads it. */
export function TournamentPage({ load, reload, from, isPreview, notices, bar }: TournamentPageProps) {
  const router = useRouter();
  const { data: tournament, isLoading, error } = load;
  return (
    <View style={styles.screen}>
      <AppScreen onRefresh={reload} refreshing={isLoading} contentStyle={styles.aboveBar}>
        <ScreenHeader
          embedded
          title={isPreview ? 'TOURNAMENT PREVIEW' : 'TOURNAMENT DETAILS'}
          onBack={() => navigateBack(router, from, list)}
        />
        {error !== undefined && (
          <FailureCard title="Could not load tournament" reason={error} retryLabel="Retry" onRetry={reload} />
        )}
        {!tournament && isLoading && <StateCard title="Loading tournament" />}
        {!tournament && !isLoading && error === undefined && (
          <StateCard
            icon="trophy-outline"
            title="Tournament unavailable"
            body="This tournament may be closed or unpublished."
            actionLabel="Back to events"
            actionIcon="arrow-left"
            actionHref={list}
          />
        )}
        {tournament && (
          <>
            <Hero tournament={tournament} isPreview={isPreview} />
            {notices}
            <TournamentFacts tournament={tournament} />
          </>
        )}
      </AppScreen>
      {tournament && bar}
    </View>
  );
}

function Hero({ tournament, isPreview }: { tournament: Tournament; isPreview?: boolean }) {
  const now = useTime();
  const { name, venue, sport_type, status, cover_image_url } = tournament;
  const preview = { label: status === 'draft' ? 'DRAFT PREVIEW' : 'PLAYER PREVIEW', tone: 'muted' } as const;
  return (
    <HeroCard picture={getKevrandoImageSource(resolveMediaUrl(cover_image_url))}>
      <View style={styles.badges}>
        <StatusTag status={isPreview ? preview : getPlayerTournamentDisplayStatus(tournament, now)} />
        <Tag tone="glass">{titleCase(sport_type)}</Tag>
      </View>
      <DisplayText numberOfLines={4} adjustsFontSizeToFit minimumFontScale={0.6}>
        {name}
      </DisplayText>
      {/* A draft may have none yet. */}
      {venue !== '' && (
        <View style={styles.venue}>
          <Icon name="map-marker" size={16} color={colors.lime} />
          <Text numberOfLines={2} look="cardText" style={styles.venueText}>
            {venue}
          </Text>
        </View>
      )}
    </HeroCard>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The last card can be scrolled clear of a bar with two buttons.
  aboveBar: { paddingBottom: FOOT_ROOM + 60 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  venue: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  venueText: { flexShrink: 1 },
});
