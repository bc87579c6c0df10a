import { seedId } from '@backend/seed/seedId';
import { type ScreensIn } from '@e2e/phone/tour';

const details = (name: string) => `/tournament/${seedId(`tournament ${name}`)}`;

export const player: ScreensIn = () => ({
  guardian: ['/events', details('Baner Night Cup'), details('Women Who Smash')],
  player: [
    '/events',
    '/events > My Events',
    // Invited, captain of a team that forms, registered, and kept out.
    details('Midnight Doubles'),
    `${details('Dwarka Full Court')} > CANCEL REGISTRATION SETUP`,
    details('Rain-Tree Open'),
    details('Glass Box Doubles'),
  ],
});

export const partner: ScreensIn = () => ({
  owner: [details('Baner Night Cup')],
  ownerOfTwo: [`${details('Deccan Relay Day')}?preview=partner`],
});
