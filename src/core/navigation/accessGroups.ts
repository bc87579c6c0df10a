/*
 * Decides which routes a session may open in each edition, as a table of route groups with one
 * rule per group. In access.ts the groups are flattened into one address pattern per route, and
 * isAdmitted lets an address through when the rule of a matching route says yes. That check also
 * runs over the groups of the other edition, without looking at their `edition` field, so a rule
 * meant for one edition has to test the edition itself. A refused route that the app opens by
 * itself gives way to the start route.
 */
import { type AppVariant } from '@/core/buildConfig';
import { type AuthSession } from '@/core/session/authSession';
import {
  hasAcademyPermission,
  hasApprovedAcademyAccess,
  isAcademyManager,
  isIndependentCoach,
  isPartnerSession,
  isPlayerSession,
  isSessionCompatibleWithApp,
} from '@/core/session/roles';

/**
 * The session is undefined while nobody is signed in, so a rule has to deal with that before it
 * reads a field of it.
 */
type Rule = (session: AuthSession | undefined, edition: AppVariant) => boolean;

const isPartner: Rule = (session, edition) => edition === 'partner' && isPartnerSession(session);
const isPlayer: Rule = (session, edition) => edition === 'player' && isPlayerSession(session);
/**
 * Approval counts only on top of isPartner, so this is false throughout the player edition. It is
 * exported because access.ts puts it in place of the 'coach tabs' rule for players, batches and
 * plans.
 */
export const hasAccess: Rule = (session, edition) => isPartner(session, edition) && hasApprovedAcademyAccess(session);

/**
 * Every route of the app stands in one group, whose rule decides who may open it. A screen whose group closes leaves
 * the stack. The first route is where the app opens, and where it returns to when no screen is left. A group of one
 * edition isn't in the other's app at all: the bundler reads this table too, so it must do without the app's state.
 */
export const accessGroups: { name: string; edition?: AppVariant; admits: Rule; routes: string[] }[] = [
  {
    name: 'open',
    admits: () => true,
    routes: [
      'index',
      'adult-account-claim',
      'forgot-password',
      'ownership-transfer',
      'privacy-policy',
      'terms-and-conditions',
      'academy-reviews',
      'academy/[id]',
      'academy/[id]/batches',
      'academy/[id]/batch/[batchId]',
    ],
  },
  {
    name: 'signed-out',
    // Both routes close as soon as there is a session. startRoute answers '/welcome' only without
    // one, so that answer is a route which this rule admits.
    admits: (session) => !session,
    routes: ['welcome', 'sign-in'],
  },
  {
    name: 'registration',
    // Signed out, anybody may register in either edition. A signed-in player may do so until the
    // session has a playerId: without one the last part holds, with 'p1' it fails. The test for no
    // session comes first, so that playerId is read only from a session that exists.
    admits: (session, edition) =>
      !session || isPartner(session, edition) || (isPlayer(session, edition) && !session.playerId),
    routes: ['register'],
  },
  {
    name: 'academy onboarding',
    edition: 'partner',
    // Without the edition test, a signed-out user of the player edition would be admitted by
    // !session. Approval isn't asked for, so an owner gets here whatever hasApprovedAcademyAccess
    // answers.
    admits: (session, edition) => edition === 'partner' && (!session || session.primaryRole === 'academy_owner'),
    routes: ['academy-onboarding'],
  },
  {
    name: 'staff activation',
    edition: 'partner',
    admits: (session, edition) => edition === 'partner' && (!session || isPartnerSession(session)),
    routes: ['staff-activate'],
  },
  {
    name: 'edition users',
    admits: isSessionCompatibleWithApp,
    routes: [
      'account-settings',
      'announcement/[id]',
      'announcements',
      'delete-account',
      'help-support',
      'notifications',
      'support-ticket',
      'support-ticket-create',
      'tournament/[id]',
    ],
  },
  {
    name: 'player',
    edition: 'player',
    admits: isPlayer,
    routes: [
      '(player)/home',
      '(player)/my-plan',
      '(player)/events',
      '(player)/profile',
      '(player)/bookings',
      '(player)/explore',
      '(player)/tournaments',
      'add-minor',
      'academy-rating',
      'add-player',
      'checkout',
      'correction-request-detail',
      'correction-requests',
      'edit-profile',
      'enrollment-success',
      'history',
      'my-tournament',
      'plan-details',
      'plans',
      'player-account-handover',
      'player-legal',
      'request-correction',
      'review-plan',
      'search',
      'setup-complete',
      'tournament-player',
      'tournament-review',
      'tournament-success',
    ],
  },
  {
    name: 'coach tabs',
    edition: 'partner',
    // An independent coach passes without approved access. For the three academyTabs access.ts
    // uses hasAccess instead of this rule, so a coach who passes by the first half alone gets
    // home, profile and coach-profile, but not players, batches or plans.
    admits: (session, edition) =>
      (isPartner(session, edition) && isIndependentCoach(session)) || hasAccess(session, edition),
    routes: [
      '(coach)/home',
      '(coach)/players',
      '(coach)/batches',
      '(coach)/plans',
      '(coach)/profile',
      '(coach)/coach-profile',
    ],
  },
  {
    name: 'partner',
    edition: 'partner',
    admits: isPartner,
    routes: [
      'academy-ownership',
      'coach-certificate-edit',
      'coach-experience-edit',
      'coach-profile-edit',
      'partner-public-staff-profile',
      'staff-invitation',
      'partner-more-section',
      'ownership-transfer-history',
      'ownership-transfer-record',
    ],
  },
  {
    name: 'application status',
    edition: 'partner',
    // Open only between having an academy and having it approved: once hasAccess turns true, this
    // closes while the approved groups open. A partner session without an academyId is refused.
    admits: (session, edition) =>
      isPartner(session, edition) && Boolean(session?.academyId) && !hasAccess(session, edition),
    routes: ['academy-under-review'],
  },
  {
    name: 'approved access',
    edition: 'partner',
    admits: hasAccess,
    routes: [
      'coach-add-minor',
      'coach-assisted-enrollment',
      'coach-attendance',
      'coach-enrollment-success',
      'coach-payment-handoff',
      'coach-roster',
      'partner-announcements',
      'partner-batches',
      'partner-past-attendance',
      'partner-correction-detail',
      'partner-corrections',
      'partner-player-history',
      'partner-reviews',
      'partner-tournament-entry',
      'partner-tournament-overview',
      'partner-tournaments',
    ],
  },
  {
    name: 'academy manager',
    edition: 'partner',
    // Being a manager isn't enough: until hasAccess holds, these routes stay closed to managers
    // too.
    admits: (session, edition) => hasAccess(session, edition) && isAcademyManager(session),
    routes: [
      'academy-closure',
      'academy-closure-history',
      'partner-announcement-create',
      'partner-batch-editor',
      'partner-batch-players',
      'partner-manage-staff',
      'partner-plan-attendance',
      'partner-plan-enrollments',
      'partner-plans',
      'partner-staff',
      'partner-staff-invite',
      'partner-staff-profile',
      'partner-staff-search',
      'partner-tournament-draft',
      'partner-validity-adjustment',
    ],
  },
  {
    name: 'academy profile editing',
    edition: 'partner',
    admits: (session, edition) => hasAccess(session, edition) && hasAcademyPermission(session, 'edit_academy_profile'),
    routes: ['academy-review-edit'],
  },
  {
    name: 'finance',
    edition: 'partner',
    admits: (session, edition) => hasAccess(session, edition) && hasAcademyPermission(session, 'view_revenue_payments'),
    routes: ['partner-payments', 'partner-cash-requests'],
  },
  {
    name: 'payout account',
    edition: 'partner',
    // This permission stands apart from the one for finance: with view_revenue_payments alone, the
    // payments open but the payout account doesn't.
    admits: (session, edition) => hasAccess(session, edition) && hasAcademyPermission(session, 'manage_payout_account'),
    routes: ['partner-payout-account'],
  },
];
