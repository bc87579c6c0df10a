import { sportName } from '@/core/domain/sports';
import { type IconName } from '@/ui/text/Icon';

/** "table_tennis" as a sport's name: "Table Tennis". */
export const sportText = (sport: string | null | undefined) => sportName(sport ?? '') || 'Sport';

const icons: [contained: string, icon: IconName][] = [
  ['cricket', 'cricket'],
  ['football', 'soccer'],
  ['soccer', 'soccer'],
  ['tennis', 'tennis'],
  ['basketball', 'basketball'],
  ['badminton', 'badminton'],
  ['swim', 'swim'],
];

export function sportIcon(sport: string | null | undefined): IconName {
  const text = (sport ?? '').toLowerCase();
  return icons.find(([contained]) => text.includes(contained))?.[1] ?? 'whistle-outline';
}
