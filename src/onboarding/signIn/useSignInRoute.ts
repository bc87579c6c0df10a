import { useNavigationState } from 'expo-router/react-navigation';

import { readParams } from '@/core/navigation/address';
import { type Route } from '@/core/navigation/routes';

/** Leads back to the sign-in with all that it was opened with: an invitation may wait for it. */
export function useSignInRoute(): Route {
  const params = useNavigationState(({ routes }) => routes.findLast(({ name }) => name === 'sign-in')?.params);
  return { pathname: '/sign-in', params: readParams('/sign-in', params) };
}
