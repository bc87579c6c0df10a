import { type Href } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';

/** Leads back to the sign-in with all that it was opened with: an invitation may wait for it. */
export function useSignInRoute(): Href {
  const params = useNavigationState(({ routes }) => routes.findLast(({ name }) => name === 'sign-in')?.params);
  return { pathname: '/sign-in', params: params as Record<string, string> | undefined };
}
