import { type AppVariant } from '@/core/buildConfig';
import { APP_VARIANT } from '@/core/config';
import { appSession } from '@/core/session/appSession';
import { type AuthSession } from '@/core/session/authSession';
import { getInitialAuthenticatedRoute } from '@/core/session/roles';

import { accessGroups, hasAccess } from './accessGroups';
import { addressOf } from './address';
import { type Route } from './routes';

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

const addresses = accessGroups.flatMap(({ edition, admits, routes }) =>
  routes.map((route) => ({
    route,
    edition,
    admits: academyTabs.some((tab) => route === `(coach)/${tab}`) ? hasAccess : admits,
    address: patternOf(route),
  })),
);

const addressesOf = (route: Route) => {
  const [path = ''] = addressOf(route).split(/[?#]/);
  return addresses.filter(({ address }) => address.test(path));
};

/** Whether the session may open this route. */
export const isAdmitted = (session: AuthSession | undefined, edition: AppVariant, route: Route) =>
  addressesOf(route).some(({ admits }) => admits(session, edition));

/**
 * Whether this edition has a screen of its own for the address. All others show the start screen, which closes whatever
 * is open.
 */
export const hasScreen = (address: Route) =>
  addressesOf(address).some(({ route, edition = APP_VARIANT }) => route !== 'index' && edition === APP_VARIANT);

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
