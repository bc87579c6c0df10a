import { type Route, type RouteParams } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { hasAcademyPermission, hasApprovedAcademyAccess } from '@/core/session/roles';

/** What "/register" is for a partner: a form, or the route where this one belongs. */
export function partnerRegistrationView(
  session: AuthSession | undefined,
  { role, mode }: RouteParams<'/register'>,
): 'coach form' | 'new application' | 'application editor' | { redirect: Route } {
  const isEditing = mode === 'edit';
  if (session?.academyId && !isEditing) {
    return { redirect: hasApprovedAcademyAccess(session) ? '/(coach)/home' : '/academy-under-review' };
  }
  if (role === 'coach') return session ? { redirect: '/(coach)/profile' } : 'coach form';
  if (!isEditing) return 'new application';
  if (!session) return { redirect: '/sign-in' };
  return hasAcademyPermission(session, 'edit_academy_profile')
    ? 'application editor'
    : { redirect: '/(coach)/profile' };
}
