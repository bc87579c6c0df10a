import { type AppVariant } from '@/core/buildConfig';
import { APP_VARIANT } from '@/core/config';
import { appSession } from '@/core/session/appSession';
import { type AuthSession } from '@/core/session/authSession';
import {
  getInitialAuthenticatedRoute,
  hasAcademyPermission,
  hasApprovedAcademyAccess,
  isAcademyManager,
  isIndependentCoach,
  isPartnerSession,
  isPlayerSession,
  isSessionCompatibleWithApp,
} from '@/core/session/roles';

import { addressOf } from './address';
import { type Route } from './routes';

type Rule = (session: AuthSession | undefined, edition: AppVariant) => boolean;

const isPartner: Rule = (session, edition) => edition === 'partner' && isPartnerSession(session);
const isPlayer: Rule = (session, edition) => edition === 'player' && isPlayerSession(session);
const hasAccess: Rule = (session, edition) => isPartner(session, edition) && hasApprovedAcademyAccess(session);

/**
 * Every route of the app stands in one group, whose rule decides who may open it. A screen whose group closes leaves
 * the stack. The first route is where the app opens, and where it returns to when no screen is left.
 */
export const accessGroups: { name: string; admits: Rule; routes: string[] }[] = [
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
    admits: (session) => !session,
    routes: ['welcome', 'sign-in'],
  },
  {
    name: 'registration',
    admits: (session, edition) =>
      !session || isPartner(session, edition) || (isPlayer(session, edition) && !session.playerId),
    routes: ['register'],
  },
  {
    name: 'academy onboarding',
    admits: (session, edition) => edition === 'partner' && (!session || session.primaryRole === 'academy_owner'),
    routes: ['academy-onboarding'],
  },
  {
    name: 'staff activation',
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
    admits: (session, edition) =>
      isPartner(session, edition) && Boolean(session?.academyId) && !hasAccess(session, edition),
    routes: ['academy-under-review'],
  },
  {
    name: 'approved access',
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
    admits: (session, edition) => hasAccess(session, edition) && hasAcademyPermission(session, 'edit_academy_profile'),
    routes: ['academy-review-edit'],
  },
  {
    name: 'finance',
    admits: (session, edition) => hasAccess(session, edition) && hasAcademyPermission(session, 'view_revenue_payments'),
    routes: ['partner-payments', 'partner-cash-requests'],
  },
  {
    name: 'payout account',
    admits: (session, edition) => hasAccess(session, edition) && hasAcademyPermission(session, 'manage_payout_account'),
    routes: ['partner-payout-account'],
  },
];

/** Tabs of an academy's staff, which a coach without an academy has no use for. */
export const academyTabs = ['players', 'batches', 'plans'];

/** The stack holds each of these once: opened again, it moves to the top with its new parameters. */
export const singularScreens = new Set([
  'register',
  '(player)',
  'add-minor',
  'edit-profile',
  'player-account-handover',
  'partner-announcements',
  'partner-announcement-create',
  'partner-batches',
  'partner-past-attendance',
  'partner-batch-editor',
  'partner-batch-players',
  'partner-manage-staff',
  'partner-public-staff-profile',
  'partner-staff',
  'partner-staff-invite',
  'partner-staff-profile',
  'partner-staff-search',
  'staff-invitation',
  'partner-tournament-draft',
  'partner-tournament-overview',
  'partner-tournaments',
]);

/** "/(player)/my-plan" may also be written "/my-plan". */
const patternOf = (route: string) => {
  const pattern = route.replace(/^index$/, '').replace(/\[\w+\]/g, '[^/]+');
  return new RegExp(`^/${pattern.replace(/^\((\w+)\)\//, '(\\($1\\)/)?')}/?$`);
};

const addresses = accessGroups.flatMap(({ admits, routes }) =>
  routes.map((route) => ({
    admits: academyTabs.some((tab) => route === `(coach)/${tab}`) ? hasAccess : admits,
    address: patternOf(route),
  })),
);

/** Whether the session may open this route. */
export function isAdmitted(session: AuthSession | undefined, edition: AppVariant, route: Route) {
  const [path = ''] = addressOf(route).split(/[?#]/);
  return addresses.some(({ address, admits }) => address.test(path) && admits(session, edition));
}

const currentUser = () => ({ session: appSession.getState().session, edition: APP_VARIANT });

/** Where the user starts. */
export const startRoute = ({ session, edition } = currentUser()): Route =>
  session ? getInitialAuthenticatedRoute(session, edition) : '/welcome';

/**
 * What to open for a route that the app opens by itself. The router ignores a refused one without a word, which would
 * leave the user stuck, so the start route takes its place.
 */
export const admittedRoute = (route: Route, user = currentUser()) =>
  addressOf(isAdmitted(user.session, user.edition, route) ? route : startRoute(user));
