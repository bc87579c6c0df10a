import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PrimaryRole } from '@/core/api/records/account';
import { type PlayerProfile } from '@/core/api/records/player';
import { type AcademyMembership } from '@/core/api/records/staff';
import { type AppVariant } from '@/core/buildConfig';
import { useVirtualTime } from '@/core/testing/virtualTime';

import { createSessionWorld } from './testing/sessionWorld';

const academy = (academy_id: string, fields: Partial<AcademyMembership> = {}) =>
  ({
    academy_id,
    academy_name: academy_id,
    staff_role: 'academy_owner',
    staff_status: 'active',
    onboarding_status: 'approved',
    permissions: {},
    ...fields,
  }) as AcademyMembership;

test('the session follows what becomes of the academy', async (t) => {
  const owner = { role: 'academy_owner' as const, academies: [academy('a'), academy('b')] };
  const time = useVirtualTime(t);
  const { startAs, texts, returnToForeground } = createSessionWorld({
    edition: 'partner',
    logins: { owner },
  });
  const app = await startAs('owner');
  const stored = texts.get('kevrando.partner.auth.session');
  const after = async (academies: AcademyMembership[]) => {
    owner.academies = academies;
    returnToForeground();
    await time.pass(0);
    const { academyId, academyStaffStatus, formerAcademyOwner } = app.getState().session!;
    return [academyId, academyStaffStatus, formerAcademyOwner];
  };

  await after([academy('a', { academy_name: 'Renamed' }), academy('b')]);
  assert.equal(texts.get('kevrando.partner.auth.session'), stored);
  assert.deepEqual(await after([academy('b'), academy('a', { staff_status: 'inactive' })]), ['a', 'inactive', false]);
  assert.deepEqual(await after([academy('c', { staff_status: 'pending' }), academy('b')]), ['b', 'active', false]);
  assert.deepEqual(await after([]), [undefined, undefined, true]);
});

test('a late answer undoes nothing that was chosen meanwhile', async (t) => {
  const time = useVirtualTime(t);
  const login = {
    academies: [academy('a'), academy('b')],
    players: [{ id: 'asha' }, { id: 'dev' }] as PlayerProfile[],
  };
  const world = (edition: AppVariant, role: PrimaryRole) =>
    createSessionWorld({
      edition,
      logins: { asha: { role, ...login } },
      meet: async (what) => {
        if (isSlow && ['academies', 'players'].includes(what)) await time.wait(3000);
      },
    });
  let isSlow = false;
  const [partner, player] = [world('partner', 'coach'), world('player', 'guardian')];
  const [coach, guardian] = [await partner.startAs('asha'), await player.startAs('asha')];
  const choose = async (choice: () => Promise<void>) => {
    isSlow = true;
    partner.returnToForeground();
    player.returnToForeground();
    await time.pass(0);
    isSlow = false;
    await choice();
    await time.pass(3000);
  };

  login.academies[0]!.staff_status = 'inactive';
  await choose(() => coach.setActiveAcademy(academy('b')));
  assert.equal(coach.getState().session?.academyId, 'b');

  await choose(() => guardian.setActivePlayer({ id: 'just added' } as PlayerProfile));
  assert.equal(guardian.getState().session?.playerId, 'just added');
  await choose(() => guardian.setAccountProfileImageUrl('/new'));
  assert.equal(guardian.getState().session?.playerProfileImageUrl, '/new');
});

test('who asks for the players gets them, although the token is renewed meanwhile', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, replaceRefused } = createSessionWorld({
    logins: { asha: { role: 'guardian', players: [{ id: 'asha' }] } },
    meet: async (what) => {
      if (what === 'players') await time.wait(3000);
    },
  });
  const start = startAs('asha');
  await time.pass(10_000);
  const players = (await start).refreshPlayerAccess();
  assert.equal(await replaceRefused('access 1', true), 'access 2');
  await time.pass(3000);
  assert.equal((await players).length, 1);
});

const photo = { uri: 'file:///asha.jpg', fileName: 'asha.jpg', contentType: 'image/jpeg', base64: 'a face' };

for (const [name, player, shown, uploads] of [
  ['goes to the account of its player, once', { is_self: true, has_login: true }, '/media/asha.jpg', 1],
  ['gives way to the one of the account', { is_self: true, has_login: true, profile_image_url: '/a' }, '/a', 0],
  ['stays there for a player without a login', { is_self: false, has_login: false }, null, 0],
  ['is none for the account of somebody else', { is_self: false, has_login: true }, null, 0],
] as const) {
  test(`a photo on this device ${name}`, async (t) => {
    const time = useVirtualTime(t);
    const { startAs, requests, returnToForeground } = createSessionWorld({
      logins: { asha: { role: 'guardian', players: [{ id: 'asha', ...player }] } },
      photos: { asha: photo },
    });
    const app = await startAs('asha');
    await time.pass(0);
    assert.equal(app.getState().session?.playerProfileImageUrl, shown);
    returnToForeground();
    await time.pass(0);
    assert.equal(requests.filter((request) => request.startsWith('upload')).length, uploads);
  });
}

test('a photo that arrives late is not shown for the player who was chosen meanwhile', async (t) => {
  const time = useVirtualTime(t);
  const { startAs } = createSessionWorld({
    logins: { asha: { role: 'guardian', players: [{ id: 'asha', is_self: true, has_login: true }, { id: 'dev' }] } },
    photos: { asha: photo },
    meet: async (what) => {
      if (what === 'upload') await time.wait(3000);
    },
  });
  const app = await startAs('asha');
  await time.pass(0);
  await app.setActivePlayer({ id: 'dev' } as PlayerProfile);
  await time.pass(3000);
  const { playerId, playerProfileImageUrl } = app.getState().session!;
  assert.deepEqual([playerId, playerProfileImageUrl], ['dev', null]);
});
