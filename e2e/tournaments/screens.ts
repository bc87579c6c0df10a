import { seedId } from '@backend/seed/seedId';
import { type ScreensIn } from '@e2e/phone/tour';

const details = (name: string) => `/tournament/${seedId(`tournament ${name}`)}`;
const setup = (name: string) => `/tournament-player?tournamentId=${seedId(`tournament ${name}`)}`;

export const player: ScreensIn = () => ({
  guardian: ['/events', details('Baner Night Cup'), details('Women Who Smash'), setup('Kothrud Sparring Day')],
  player: [
    '/events',
    '/events > My Events',
    // Invited, captain of a team that forms, registered, and kept out.
    details('Midnight Doubles'),
    `${details('Dwarka Full Court')} > CANCEL REGISTRATION SETUP`,
    details('Rain-Tree Open'),
    details('Glass Box Doubles'),
    setup('Dwarka Full Court'),
    setup('Small Shuttles'),
    // Led by another captain.
    setup('Midnight Doubles'),
  ],
  mother: [setup('Low Tide Fours'), `${setup('Women Who Smash')} > CHANGE`],
});

export const partner: ScreensIn = () => ({
  owner: [details('Baner Night Cup')],
  ownerOfTwo: [`${details('Deccan Relay Day')}?preview=partner`],
});
