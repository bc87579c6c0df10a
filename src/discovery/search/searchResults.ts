import { type Academy } from '@/core/api/records/academy';
import { type Tournament } from '@/core/api/records/tournament';
import { resolveMediaUrl } from '@/core/config';
import { getMatchScore } from '@/core/domain/matchScore';
import { titleCase } from '@/core/format';
import { formatDateRange } from '@/tournaments/shared/tournamentTexts';

export const searchTabs = ['all', 'academies', 'tournaments'] as const;
export type SearchTab = (typeof searchTabs)[number];

export type SearchResult = {
  type: 'academy' | 'tournament';
  id: string;
  title: string;
  subtitle: string;
  imageUrl?: string;
  score: number;
};

type Found = { academies: Academy[]; tournaments: Tournament[] };

function toAcademyResult(academy: Academy, query = ''): SearchResult {
  const { name, sport_type, description, primary_branch: branch } = academy;
  const text = [name, sport_type, description, branch?.name, branch?.city, branch?.state, branch?.postal_code];
  return {
    type: 'academy',
    id: academy.id,
    title: name,
    subtitle: sport_type,
    imageUrl: resolveMediaUrl(academy.background_image_url),
    score: getMatchScore(text.join(' '), name, query),
  };
}

function toTournamentResult(tournament: Tournament, query = ''): SearchResult {
  const { name, venue, sport_type, tournament_type, format, age_category, gender_category } = tournament;
  const text = [name, venue, sport_type, tournament_type, format, age_category, gender_category];
  const detail = query ? titleCase(tournament_type) : formatDateRange(tournament.start_date, tournament.end_date);
  return {
    type: 'tournament',
    id: tournament.id,
    title: name,
    subtitle: `${titleCase(sport_type)} • ${detail}`,
    imageUrl: resolveMediaUrl(tournament.cover_image_url),
    score: getMatchScore(text.join(' '), name, query),
  };
}

export const isHit = (tournament: Tournament, text: string) =>
  toTournamentResult(tournament, text.trim().toLowerCase()).score > 0;

/** What fits the text, the best first; academies before tournaments that fit as well. */
export function findResults({ academies, tournaments }: Found, text: string, tab: SearchTab) {
  const query = text.trim().toLowerCase();
  return [
    ...(tab === 'tournaments' ? [] : academies.map((academy) => toAcademyResult(academy, query))),
    ...(tab === 'academies' ? [] : tournaments.map((tournament) => toTournamentResult(tournament, query))),
  ]
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}

/** What there is to see before anything is searched for. */
export function browse({ academies, tournaments }: Found, tab: SearchTab) {
  const most = tab === 'all' ? 3 : Infinity;
  return [
    ...(tab === 'academies' ? [] : tournaments.slice(0, most).map((tournament) => toTournamentResult(tournament))),
    ...(tab === 'tournaments' ? [] : academies.slice(0, most).map((academy) => toAcademyResult(academy))),
  ];
}
