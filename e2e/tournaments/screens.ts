/*
 * Names the tournament screens to be shown to each login, as addresses whose ids are derived from
 * seeded tournament names. An entry may go on after " > " with the labels to press in turn, as
 * "/events > My Events" opens the second tab.
 */
import { seedId } from '@backend/seed/seedId';
import { type ScreensIn } from '@e2e/phone/tour';

/**
 * The name must be spelt as in the seed, because the id is made from "tournament " and that name.
 */
const idOf = (name: string) => seedId(`tournament ${name}`);
const details = (name: string) => `/tournament/${idOf(name)}`;
const setup = (name: string) => `/tournament-player?tournamentId=${idOf(name)}`;
const ownEntry = (name: string) => `/my-tournament?tournamentId=${idOf(name)}`;
const result = (name: string) => `/tournament-success?tournamentId=${idOf(name)}`;

/**
 * The review and success screens also stand here without a tournamentId, which covers what they
 * show when no tournament is given.
 */
export const player: ScreensIn = () => ({
  guardian: [
    '/events',
    details('Baner Night Cup'),
    details('Women Who Smash'),
    setup('Kothrud Sparring Day'),
    ownEntry('Spin City'),
  ],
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
    `${ownEntry('Loop and Chop')} > REVIEW ENTRY > CASH > REQUEST CASH APPROVAL`,
    `/tournament-review?tournamentId=${idOf('Dwarka Full Court')}`,
    '/tournament-review',
    result('Rain-Tree Open'),
    result('Spin City'),
    '/tournament-success',
  ],
  mother: [
    setup('Low Tide Fours'),
    `${setup('Women Who Smash')} > CHANGE`,
    // A team that is paid for, and a child's place that waits for its cash.
    ownEntry('Midnight Doubles'),
    `${ownEntry('Four Lengths before Lunch')} > VIEW CASH REQUEST`,
  ],
});

/**
 * The two logins meet the same kind of page, once plainly and once with the partner preview asked
 * for in the address.
 */
export const partner: ScreensIn = () => ({
  owner: [details('Baner Night Cup')],
  ownerOfTwo: [`${details('Deccan Relay Day')}?preview=partner`],
});
