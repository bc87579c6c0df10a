import { seedId } from '@backend/seed/seedId';
import { recordOf } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

const cup = seedId('tournament Baner Night Cup');
const court = seedId('tournament Dwarka Full Court');

export const partner: ScreensIn = ({ tournaments }) => ({
  owner: [
    '/partner-tournaments',
    `/partner-tournaments > Open ${recordOf(tournaments, cup).name} tournament options > CANCEL`,
    `/partner-tournament-overview?tournamentId=${cup}`,
    '/partner-tournament-draft',
    `/partner-tournament-draft?tournamentId=${cup} > Registration, collapsed`,
    `/partner-tournament-entry?tournamentId=${cup}&entryId=${seedId('entry Sus Road Rovers')}`,
  ],
  ownerOfTwo: [
    `/partner-tournament-overview?tournamentId=${court}`,
    `/partner-tournament-draft?tournamentId=${court} > Eligibility, collapsed`,
    `/partner-tournament-draft?tournamentId=${seedId('tournament Kothrud Sparring Day')} > Venue, collapsed`,
  ],
  coach: ['/partner-tournaments'],
});
