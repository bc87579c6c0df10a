import { Redirect as RouterRedirect } from 'expo-router';

import { admittedRoute } from './access';
import { type Route } from './routes';

/** Shows nothing, and opens a route in the place of its screen. */
export const Redirect = ({ to }: { to: Route }) => <RouterRedirect href={admittedRoute(to)} />;
