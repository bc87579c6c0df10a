import { type SupportCategoryId } from '@/core/api/records/support';

import {
  type Address,
  address,
  key,
  list,
  number,
  oneOf,
  type Parameter,
  picture,
  record,
  single,
  text,
  yesOrNo,
} from './parameterKinds';

const enrollment = { playerId: text, enrollmentId: text };
const rating = { academyId: text, academyName: text, ...enrollment, planName: text };
const supportCategory: Parameter<string, SupportCategoryId> = (value) => value;

/**
 * Every route of the app, with the parameters that its screen reads. The parts of a path in brackets are parameters too,
 * and every route has `from`, the way back.
 *
 * Who opens a route hands the values over as they are; null and undefined stay out of the address:
 *
 *     openRoute(router, '/search');
 *     openRoute(router, { pathname: '/partner-batch-editor', params: { batchId: batch.id } });
 *     openRoute(router, { pathname: '/tournament-review', params: { playerIds: ['1', '2'], registrationDetails, from } });
 *
 * The screen gets them back as they were, and nothing for one that is absent or can't be meant:
 *
 *     const { playerIds = [], registrationDetails, from } = useRouteParams('/tournament-review');
 *
 * A screen that returns to this one gets this one's address as its `from`, parameters and all:
 *
 *     from: { pathname: '/academy-reviews', params: { academyId, from } }
 */
export const routeParameters = {
  '/': {},
  '/notifications': {
    // How an invitation was answered from the notification itself.
    acceptedStaffAcademyId: text,
    staffInviteDeclined: oneOf('1'),
    staffInviteResponseError: oneOf('1'),
  },

  '/welcome': {},
  '/sign-in': single({
    returnTo: oneOf('adult-account-claim', 'ownership-transfer', 'staff-activate'),
    inviteToken: key,
    transferId: key,
    preferredAcademyId: key,
  }),
  '/forgot-password': single({ identifier: text, token: text }),
  '/register': { role: oneOf('coach'), mode: oneOf('edit'), step: number },
  '/setup-complete': {},
  '/player-legal': {},
  '/privacy-policy': {},
  '/terms-and-conditions': {},

  '/(player)/home': {},
  '/search': { query: text, sport: text, ...single({ tab: oneOf('all', 'academies', 'tournaments') }) },
  '/academy/[id]': { sport: text, section: oneOf('plans') },
  '/academy/[id]/batches': { sport: text },
  '/academy/[id]/batch/[batchId]': { sport: text },
  '/academy-rating': rating,
  '/academy-reviews': { ...rating, canRate: yesOrNo },

  '/(player)/my-plan': { filter: oneOf('active', 'pending', 'history') },
  '/plan-details': enrollment,
  '/history': enrollment,
  '/review-plan': single({ academyId: text, planId: text }),
  '/checkout': single({ academyId: text, planId: text }),
  '/enrollment-success': {
    academyId: text,
    academyName: text,
    planId: text,
    planName: text,
    playerName: text,
    enrollmentId: text,
    status: text,
    paymentId: text,
    paymentRef: text,
    provider: text,
    providerPublicKey: text,
    amountMinor: number,
    currencyCode: text,
    paymentOutcome: oneOf('captured', 'cash_pending', 'failed', 'cancelled', 'pending'),
    failureReason: text,
  },

  '/(coach)/home': {},
  '/(coach)/profile': {},
  '/partner-more-section': single({
    section: oneOf('academy', 'activities', 'finance', 'governance', 'account', 'workspaces'),
    identifier: text,
  }),

  '/partner-plans': {},
  '/(coach)/plans': {},
  '/partner-batches': {},
  '/partner-batch-editor': { batchId: text, sportType: text },
  '/partner-batch-players': { batchId: text },

  '/(coach)/batches': { view: oneOf('history'), batchId: text },
  '/coach-attendance': {
    academyId: text,
    batchId: text,
    batchName: text,
    batchSchedule: text,
    sport: text,
    sessionId: text,
  },
  '/partner-past-attendance': {
    academyId: text,
    batchId: text,
    batchName: text,
    sport: text,
    sessionDate: text,
    startsAt: text,
    endsAt: text,
  },
  '/partner-corrections': {},
  '/partner-correction-detail': { requestId: text },
  '/correction-requests': { playerId: text },
  '/correction-request-detail': { requestId: text },
  '/request-correction': enrollment,

  '/(coach)/players': {},
  '/partner-plan-enrollments': { academyId: text, planId: text, planName: text, sportType: text },
  '/partner-plan-attendance': { academyId: text, ...enrollment, playerName: text },
  '/partner-player-history': { academyId: text, playerId: text, playerName: text, profileImageUrl: picture },
  '/partner-validity-adjustment': {
    scope: oneOf('academy', 'plan', 'enrollment'),
    academyId: text,
    planId: text,
    planName: text,
    sportType: text,
    enrollmentId: text,
    playerName: text,
  },

  '/(player)/profile': {},
  '/account-settings': { verify: oneOf('email') },
  '/delete-account': {},
  '/edit-profile': {},
  '/add-minor': {},
  '/add-player': {},
  '/player-account-handover': single({ playerId: key }),
  '/adult-account-claim': single({ token: key }),

  '/(player)/events': { sport: text },
  '/tournament/[id]': { invitationId: text, preview: oneOf('partner') },
  '/tournament-player': { tournamentId: text },
  '/tournament-review': {
    tournamentId: text,
    playerIds: list,
    playerId: text,
    playerName: text,
    teamName: text,
    registrationDetails: record<Record<string, unknown>>(),
  },
  '/tournament-success': {
    tournamentId: text,
    tournamentName: text,
    registrationId: text,
    paymentId: text,
    status: text,
  },
  '/my-tournament': { tournamentId: text },

  '/partner-tournaments': {},
  '/partner-tournament-draft': { tournamentId: text, listFrom: address },
  '/partner-tournament-overview': { tournamentId: text, listFrom: address, mode: oneOf('preview') },
  '/partner-tournament-entry': { tournamentId: text, entryId: text },

  '/partner-payments': {},
  '/partner-cash-requests': {},
  '/partner-payout-account': {},

  // The way back from the staff's list goes along to each screen under it, as `staffFrom`.
  '/partner-staff': {},
  '/partner-staff-search': single({ staffFrom: address }),
  '/partner-staff-invite': single({ staffId: text, candidateEmail: text, staffFrom: address }),
  '/partner-staff-profile': single({ staffId: text, staffFrom: address }),
  '/partner-manage-staff': single({ staffId: text, staffFrom: address }),
  // Somebody on the staff's list, or whom a search has found; without either, whoever is signed in.
  '/partner-public-staff-profile': single({
    staffId: text,
    userId: text,
    role: oneOf('coach', 'academy_admin'),
    query: text,
    staffFrom: address,
  }),
  '/staff-activate': single({ token: text }),
  '/staff-invitation': single({ invitationId: text }),

  '/(coach)/coach-profile': {},
  '/coach-profile-edit': {},
  '/coach-certificate-edit': { certificateId: text },
  '/coach-experience-edit': { experienceId: text },

  '/academy-under-review': {},
  '/academy-closure': { academyId: text, closureRequestId: text },
  '/academy-closure-history': { academyId: text },
  '/academy-ownership': single({ academyId: key }),
  '/ownership-transfer': single({ token: key, transferId: key }),
  '/ownership-transfer-history': single({ academyId: key }),
  '/ownership-transfer-record': single({ transferId: key }),

  '/announcements': {},
  '/announcement/[id]': { academyId: text },
  '/partner-announcements': {},
  '/partner-announcement-create': { announcementId: text },
  '/partner-reviews': {},
  '/help-support': {},
  '/support-ticket': { id: text },
  '/support-ticket-create': {
    category: supportCategory,
    subject: text,
    relatedEntityType: text,
    relatedEntityId: text,
  },

  // Addresses of earlier versions, which lead on to others.
  '/(player)/bookings': {},
  '/(player)/explore': { sport: text },
  '/(player)/tournaments': { sport: text },
  '/plans': { academyId: text },
  '/academy-onboarding': {},
  '/academy-review-edit': { section: text },
  '/coach-add-minor': {},
  '/coach-assisted-enrollment': {},
  '/coach-enrollment-success': {},
  '/coach-payment-handoff': {},
  '/coach-roster': {},
} satisfies Record<`/${string}`, Record<string, Parameter<unknown>>>;

type Table = typeof routeParameters;

export type RoutePath = keyof Table;

/** The names in brackets: "id" and "batchId" in "/academy/[id]/batch/[batchId]". */
type NamesIn<Path> = Path extends `${string}[${infer Name}]${infer Rest}` ? Name | NamesIn<Rest> : never;

type Read<Kind> = Kind extends Parameter<infer Value, unknown> ? (Value extends Address ? Route : Value) : never;

/** What the screen of a route reads. */
export type RouteParams<Path extends RoutePath> = { [Name in NamesIn<Path>]: string } & {
  [Name in keyof Table[Path]]?: Read<Table[Path][Name]>;
} & { from?: Route };

type Given<Kind> = Kind extends Parameter<infer Value, infer Handed> ? (Value extends Address ? Route : Handed) : never;

type GivenParams<Path extends RoutePath> = { [Name in NamesIn<Path>]: string } & {
  [Name in keyof Table[Path]]?: Given<Table[Path][Name]> | null;
} & { from?: Route | null };

/** What can be opened: a path, a path with its parameters, or an address that a screen was given. */
export type Route =
  | Address
  | {
      [Path in RoutePath]: [NamesIn<Path>] extends [never]
        ? Path | { pathname: Path; params?: GivenParams<Path> }
        : { pathname: Path; params: GivenParams<Path> };
    }[RoutePath];
