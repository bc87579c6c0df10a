import { seedId } from '@backend/seed/seedId';
import { type ScreensIn } from '@e2e/phone/tour';

const cup = `tournamentId=${seedId('tournament Baner Night Cup')}`;
const court = `tournamentId=${seedId('tournament Dwarka Full Court')}`;

export const partner: ScreensIn = () => ({
  owner: [
    '/partner-tournaments',
    '/partner-tournaments > Open Baner Night Cup tournament options > Cancel',
    `/partner-tournament-overview?${cup}`,
    `/partner-tournament-entry?${cup}&entryId=${seedId('entry Sus Road Rovers')}`,
  ],
  ownerOfTwo: [`/partner-tournament-overview?${court}`],
  coach: ['/partner-tournaments'],
});
