import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { test } from 'node:test';

import { type AuthSession } from '@/core/session/authSession';
import { isSessionCompatibleWithApp } from '@/core/session/roles';
import { sessionOf, staffSession } from '@/core/session/testing/sessions';

import { admittedRoute, isAdmitted, singularScreens, startRoute } from './access';
import { accessGroups } from './accessGroups';
import { type Route, routeParameters } from './routes';

const editions = ['player', 'partner'] as const;

test('every route of the app stands in one group and has its parameters, and nothing else does', () => {
  const files = readdirSync('src/app', { recursive: true, encoding: 'utf8' })
    .filter((file) => /^(?!.*(_layout|\+)).*\.tsx$/.test(file))
    .map((file) => file.replace('.tsx', '').replaceAll('\\', '/'));
  const routes = accessGroups.flatMap((group) => group.routes);
  const described = Object.keys(routeParameters).map((path) => path.slice(1) || 'index');
  const missingFrom = (listed: string[], wanted: string[]) => wanted.filter((route) => !listed.includes(route));
  const faults = {
    'stands in no group of src/core/navigation/accessGroups.ts': missingFrom(routes, files),
    'stands in two groups': routes.filter((route, index) => routes.indexOf(route) !== index),
    'has no parameters in src/core/navigation/routes.ts, where they may be none': missingFrom(described, files),
    'has no file': missingFrom(files, [...routes, ...described]),
    'is singular, but no route': [...singularScreens].filter((name) => !routes.some((route) => route.startsWith(name))),
  };
  assert.deepEqual(
    Object.entries(faults).flatMap(([fault, names]) => names.map((name) => `${name} ${fault}`)),
    [],
  );
});

test('the session decides which groups are open', () => {
  const owner = ['registration', 'academy onboarding', 'staff activation', 'edition users'];
  const staff = ['registration', 'staff activation', 'edition users'];
  const finance = { view_revenue_payments: true };
  const profile = { edit_academy_profile: true };

  for (const [edition, session, expected] of [
    ['player', undefined, ['signed-out', 'registration']],
    ['player', sessionOf('guardian'), ['registration', 'edition users', 'player']],
    ['player', sessionOf('guardian', { playerId: 'asha' }), ['edition users', 'player']],
    ['player', staffSession('academy_owner'), []],

    ['partner', undefined, ['signed-out', 'registration', 'academy onboarding', 'staff activation']],
    ['partner', sessionOf('player', { playerId: 'asha' }), []],
    ['partner', sessionOf('coach'), [...staff, 'coach tabs', 'partner']],
    [
      'partner',
      staffSession('academy_owner', { academyOnboardingStatus: 'pending_review' }),
      [...owner, 'partner', 'application status'],
    ],
    ['partner', staffSession('coach', { academyStaffStatus: 'inactive' }), [...staff, 'partner', 'application status']],
    ['partner', staffSession('coach'), [...staff, 'coach tabs', 'partner', 'approved access']],
    [
      'partner',
      staffSession('academy_owner', { academyOperationalStatus: 'closing' }),
      [
        ...owner,
        'coach tabs',
        'partner',
        'approved access',
        'academy manager',
        'academy profile editing',
        'finance',
        'payout account',
      ],
    ],
    [
      'partner',
      staffSession('academy_admin', { staffPermissions: finance }),
      [...staff, 'coach tabs', 'partner', 'approved access', 'academy manager', 'finance'],
    ],
    [
      'partner',
      staffSession('academy_admin', { staffPermissions: profile }),
      [...staff, 'coach tabs', 'partner', 'approved access', 'academy manager', 'academy profile editing'],
    ],
  ] as const) {
    const open = accessGroups.filter((group) => group.admits(session, edition)).map((group) => group.name);
    assert.deepEqual(open, ['open', ...expected]);
  }
});

test('an address is judged by its route, however it is written', () => {
  const player = sessionOf('player', { playerId: 'asha' });
  for (const [href, expected] of [
    ['/', true],
    ['/academy/42', true],
    ['/academy/42/batch/7?from=/search', true],
    [{ pathname: '/academy/[id]', params: { id: '42' } }, true],
    ['/academy', false],
    ['/academy/42/nowhere', false],
    ['/(player)/my-plan', true],
    ['/my-plan?tab=past#top', true],
    ['/(coach)/home', false],
    ['/(player)/players', false],
    ['/welcome', false],
    ['/partner-staff', false],
    ['/indexes', false],
    ['https://example.com/search', false],
  ] as const) {
    assert.equal(isAdmitted(player, 'player', href as Route), expected, JSON.stringify(href));
  }
});

test('a refused address gives way to the start route', () => {
  const coach = { session: staffSession('coach'), edition: 'partner' } as const;
  const visitor = { session: undefined, edition: 'partner' } as const;
  const entry = { pathname: '/partner-tournament-entry', params: { entryId: '1' } } as const;
  assert.equal(admittedRoute(entry, coach), '/partner-tournament-entry?entryId=1');
  assert.equal(admittedRoute('/partner-payments', coach), '/(coach)/home');
  assert.equal(admittedRoute('/partner-payments', visitor), '/welcome');
});

test('nobody starts on a screen that is closed to them', () => {
  for (const session of everySession()) {
    for (const edition of editions.filter((name) => isSessionCompatibleWithApp(session, name))) {
      const start = startRoute({ session, edition });
      assert.ok(isAdmitted(session, edition, start), JSON.stringify({ start, session }));
    }
  }
});

function* everySession(): Generator<AuthSession> {
  for (const primaryRole of ['player', 'guardian', 'coach', 'academy_owner', 'academy_admin'] as const)
    for (const formerAcademyOwner of [false, true])
      for (const academyId of [undefined, 'academy'])
        for (const staffRole of ['academy_owner', 'academy_admin', 'coach', 'employee'] as const)
          for (const academyStaffStatus of [undefined, 'pending', 'active', 'inactive'] as const)
            for (const academyOnboardingStatus of ['pending_review', 'approved', 'suspended'] as const)
              for (const academyOperationalStatus of [undefined, 'active', 'closing', 'closed'] as const)
                yield sessionOf(primaryRole, {
                  formerAcademyOwner,
                  academyId,
                  staffRole,
                  academyStaffStatus,
                  academyOnboardingStatus,
                  academyOperationalStatus,
                });
}
