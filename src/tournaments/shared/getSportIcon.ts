import { sports } from '@/core/domain/sports';
import { lookUp } from '@/core/lookUp';
import { type IconName } from '@/ui/text/Icon';

const icons: Partial<Record<string, IconName>> = {
  ...Object.fromEntries(sports.map(({ id, icon }) => [id.replaceAll('-', '_'), icon])),
  tennis: 'tennis-ball',
  padel: 'tennis-ball',
};

/** Of a sport as the tournament catalogue names it, which may be none of the app's own. */
export const getSportIcon = (sport: string): IconName => lookUp(icons, sport) ?? 'trophy-outline';
