import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type Account } from '@/core/api/records/account';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AuthSession } from '@/core/session/authSession';

import { entriesOf, menuSections } from './menuSections';
import { coachProfileMenu, optionsMenu, workspaceMenu } from './moreMenus';
import { describePartner } from './partner';

const login = { accessToken: 'a', refreshToken: 'r', expiresAt: 0, primaryRole: 'coach' } satisfies AuthSession;

const partners = {
  owner: { staffRole: 'academy_owner' },
  'owner who is closing': { staffRole: 'academy_owner', academyOperationalStatus: 'closing' },
  'owner before the approval': { staffRole: 'academy_owner', academyOnboardingStatus: 'pending_review' },
  'admin without rights': { staffRole: 'academy_admin' },
  'admin of payouts': { staffRole: 'academy_admin', staffPermissions: { manage_payout_account: true } },
  'admin of the rest': {
    staffRole: 'academy_admin',
    staffPermissions: { edit_academy_profile: true, manage_staff_invites: true, view_revenue_payments: true },
  },
  // Permissions count for administrators alone.
  coach: { staffRole: 'coach', staffPermissions: { view_revenue_payments: true, edit_academy_profile: true } },
  'coach without an academy': { academyId: undefined, academyOnboardingStatus: undefined },
} satisfies Record<string, Partial<AuthSession>>;

const sessionOf = (who: keyof typeof partners): AuthSession => ({
  ...login,
  academyId: '1',
  academyOnboardingStatus: 'approved',
  ...partners[who],
});

const titles = (entries: { title: string }[] = []) => entries.map(({ title }) => title).join(', ') || '-';

test('each partner is offered what they may do, in the menu and behind it', () => {
  const all = 'Academy Profile, Staff, Reviews, Batches';
  const both = 'Payments & Settlements, Payout Account';
  const expected: Record<keyof typeof partners, string[]> = {
    owner: [
      'Academy, Activities, Finance, Governance, Account',
      all,
      both,
      'Ownership & Transfer, Academy Status & Closure',
    ],
    'owner who is closing': [
      'Academy, Activities, Finance, Governance, Account',
      all,
      both,
      'Ownership & Transfer, Closure in Progress',
    ],
    'owner before the approval': ['Governance, Account', '-', '-', 'Ownership & Transfer'],
    'admin without rights': ['Academy, Activities, Account', 'Reviews, Batches', '-', '-'],
    'admin of payouts': ['Academy, Activities, Finance, Account', 'Reviews, Batches', 'Payout Account', '-'],
    'admin of the rest': ['Academy, Activities, Finance, Account', all, 'Payments & Settlements', '-'],
    coach: ['Account', '-', '-', '-'],
    'coach without an academy': ['Account', '-', '-', '-'],
  };
  for (const [who, menus] of Object.entries(expected)) {
    const session = sessionOf(who as keyof typeof partners);
    const { academy, finance, governance } = menuSections;
    const inside = [academy, finance, governance].map((section) =>
      titles(entriesOf(section, { session, from: '/(coach)/profile' })),
    );
    assert.deepEqual([titles(optionsMenu(describePartner(session))), ...inside], menus, who);
  }
});

test('the academy just loaded says more than the session, and another one can always be opened', () => {
  const academy = (academy_id: string, staff_role: AcademyMembership['staff_role']) =>
    ({ academy_id, staff_role, onboarding_status: 'approved' }) as AcademyMembership;
  const [first, second] = [academy('1', 'academy_admin'), academy('2', 'academy_owner')];
  const account = { primary_role: 'academy_owner', full_name: '', phone: '+919000000001' } as Account;

  const menuOf = (session: AuthSession, workspaces: AcademyMembership[]) => {
    const partner = describePartner(session, account, workspaces);
    return [partner.roleLabel, titles(workspaceMenu(partner, workspaces.length, false))];
  };
  const admin = 'Academy Admin + Coach';
  assert.deepEqual(menuOf(sessionOf('coach'), [first]), [admin, 'Join Another Academy']);
  assert.deepEqual(menuOf(sessionOf('coach'), [second, first]), [admin, 'Switch Academy, Join Another Academy']);
  assert.deepEqual(menuOf(sessionOf('owner'), []), ['Academy Owner', '-']);
  // It was joined on another phone, and the session works in none.
  assert.deepEqual(menuOf(sessionOf('coach without an academy'), [second]), ['Academy Owner', 'Switch Academy']);
  assert.deepEqual(menuOf(sessionOf('coach without an academy'), []), ['Coach', 'Activate Academy Invite']);

  const { name, contact } = describePartner(sessionOf('owner'), account);
  assert.deepEqual([name, contact], ['Kevrando account', '+91\u00A090000\u00A000001']);
  const waiting = coachProfileMenu(sessionOf('coach'));
  assert.deepEqual(
    waiting.map(({ href }) => Boolean(href)),
    [true, false],
  );
});
