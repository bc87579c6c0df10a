/*
 * Checks that the active academy, the active player and the player's photo follow the backend
 * without undoing what is chosen in the meantime. The tests sign in through `createSessionWorld`;
 * many then change the backend's `state` directly and call `returnToForeground`, which makes the
 * app load its lists again, and `time.pass(0)` lets that finish before the session is read. For
 * late answers, `meet` holds a request for 3000 ms while the session changes.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type PlayerProfile } from '@/core/api/records/player';
import { type StaffStatus } from '@/core/api/records/staff';
import { type AcademyMembership } from '@/core/api/records/staff';
import { startRoute } from '@/core/navigation/access';
import { useVirtualTime } from '@/core/testing/virtualTime';
import { createPlayer } from '@backend/domain/players';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { type State } from '@backend/state';

import { actsForPlayer } from './roles';
import { createSessionWorld } from './testing/sessionWorld';

const monsoon = academyId('monsoon');
const deccan = academyId('deccan');

/** The owner works in these academies alone. */
function employ(state: State, academies: Record<string, StaffStatus>) {
  const user_id = cast.owner.login.id;
  const record = state.staff.find((member) => member.user_id === user_id)!;
  // Other people's records stay. The owner gets one per academy, in the order given. The pending
  // one doesn't count as an academy: `employ(state, {})` leaves just that, and the session ends up
  // with none.
  state.staff = [
    ...state.staff.filter((member) => member !== record && member.user_id !== user_id),
    ...Object.entries(academies).map(([academy_id, status]) => ({ ...record, academy_id, status })),
    // Kept for the next change.
    { ...record, status: 'pending' },
  ];
}

test('the session follows what becomes of the academy', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, texts, state, returnToForeground } = createSessionWorld({ edition: 'partner' });
  const app = await startAs('owner');
  const stored = texts.get('kevrando.partner.auth.session');
  const after = async (academies: Record<string, StaffStatus>) => {
    employ(state, academies);
    returnToForeground();
    await time.pass(0);
    const { academyId: academy, academyStaffStatus, formerAcademyOwner } = app.getState().session!;
    return [academy, academyStaffStatus, formerAcademyOwner];
  };

  state.academies.find(({ id }) => id === monsoon)!.name = 'Renamed';
  await after({ [monsoon]: 'active', [deccan]: 'active' });
  assert.equal(texts.get('kevrando.partner.auth.session'), stored);
  // Deccan is listed first and active, yet the session keeps monsoon: the academy it already has
  // goes before an active one, even when inactive.
  assert.deepEqual(await after({ [deccan]: 'active', [monsoon]: 'inactive' }), [monsoon, 'inactive', false]);
  assert.deepEqual(await after({ [deccan]: 'active' }), [deccan, 'active', false]);
  // Without a membership the academy fields are emptied, and the role of owner held until now
  // turns `formerAcademyOwner` to true.
  assert.deepEqual(await after({}), [undefined, undefined, true]);
});

test('an administrator who is removed goes on as a coach', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, state, returnToForeground } = createSessionWorld({ edition: 'partner' });
  const app = await startAs('admin');
  state.staff = [];
  returnToForeground();
  await time.pass(0);
  const session = app.getState().session!;
  assert.deepEqual([session.academyId, startRoute({ session, edition: 'partner' })], [undefined, '/(coach)/home']);
});

test('a coach whose academy was taken over on another phone finds it here', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, state, returnToForeground } = createSessionWorld({ edition: 'partner' });
  const app = await startAs('independentCoach');
  const ownership = state.staff.find(({ staff_role }) => staff_role === 'academy_owner')!;
  ownership.user_id = cast.independentCoach.login.id;
  returnToForeground();
  await time.pass(0);
  assert.equal(app.getState().session!.academyId, ownership.academy_id);
});

test('a late answer undoes nothing that was chosen meanwhile', async (t) => {
  const time = useVirtualTime(t);
  let isSlow = false;
  const meet = async (what: string) => {
    if (isSlow && /^GET .*(academies|players)/.test(what)) await time.wait(3000);
  };
  const choose = async (world: ReturnType<typeof createSessionWorld>, choice: () => Promise<void>) => {
    // The order counts. The reload has to be under way and held before `isSlow` goes off, and that
    // has to happen before the choice, whose own requests would be held otherwise. The last 3000
    // ms let the outdated list arrive.
    isSlow = true;
    world.returnToForeground();
    await time.pass(0);
    isSlow = false;
    await choice();
    await time.pass(3000);
  };

  const partner = createSessionWorld({ edition: 'partner', meet });
  const owner = await partner.startAs('owner');
  // The late list still has monsoon, the session's academy when the request began, and would bring
  // it back. `academy` drops the list because `held.newest()` is no longer the session it started
  // with.
  employ(partner.state, { [monsoon]: 'inactive', [deccan]: 'active' });
  const { accessToken: ofOwner } = owner.getState().session!;
  await choose(partner, () => owner.setActiveAcademy({ academy_id: deccan } as AcademyMembership, ofOwner));
  assert.equal(owner.getState().session?.academyId, deccan);

  const player = createSessionWorld({ meet });
  const guardian = await player.startAs('guardian');
  const { accessToken } = guardian.getState().session!;
  // The backend doesn't list this player, so the late answer would put another in its place.
  // `players` leaves the choice alone because the player fields differ from those it started with.
  await choose(player, () => guardian.setActivePlayer({ id: 'just added' } as PlayerProfile, accessToken));
  assert.equal(guardian.getState().session?.playerId, 'just added');
  await choose(player, () => guardian.setAccountProfileImageUrl('/new', accessToken));
  assert.equal(guardian.getState().session?.playerProfileImageUrl, '/new');
});

test('who asks for the players gets them, although the token is renewed meanwhile', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, replaceRefused } = createSessionWorld({
    meet: async (what) => {
      // Holds the list during the sign-in as well, so time has to pass before `startAs` is
      // awaited.
      if (what === 'GET /players/me') await time.wait(3000);
    },
  });
  const start = startAs('guardian');
  await time.pass(10_000);
  const app = await start;
  const players = app.refreshPlayerAccess();
  // Renews the token while the list is held. `players` asks `held.isOwn` whether the old token
  // belongs to the same login instead of comparing sessions, so it still answers the list.
  assert.ok(await replaceRefused(app.getState().session!.accessToken, true));
  await time.pass(3000);
  assert.equal((await players).length, 1);
});

const photo = { uri: 'file:///rohan.jpg', fileName: 'rohan.jpg', contentType: 'image/jpeg', base64: 'AAAA' };
const rohan = playerId(cast.player.login.full_name);
const aarav = playerId('Aarav Iyer');
const UPLOAD = 'POST /auth/profile-image';

// `stored` is the photo the account has, `uploads` how many the backend receives, `owner` a login
// given to `aarav`. An account without a photo gets the device's one, and '/media/kept' stays. The
// guardian's player has no login at first; with somebody else's it isn't the guardian's own
// player, so nothing is uploaded either way.
for (const [name, who, stored, uploads, owner] of [
  ['goes to the account of its player, once', 'player', null, 1],
  ['gives way to the one of the account', 'player', '/media/kept', 0],
  ['stays there for a player without a login', 'guardian', null, 0],
  ['is none for the account of somebody else', 'guardian', null, 0, cast.player.login.id],
] as const) {
  test(`a photo on this device ${name}`, async (t) => {
    const time = useVirtualTime(t);
    const { startAs, state, count, returnToForeground } = createSessionWorld({
      photos: { [rohan]: photo, [aarav]: photo },
    });
    const account = state.logins.find(({ id }) => id === cast[who].login.id)!;
    account.profile_image_url = stored;
    if (owner) state.players.find(({ id }) => id === aarav)!.login_id = owner;
    const app = await startAs(who);
    await time.pass(0);
    const shown = app.getState().session?.playerProfileImageUrl;
    assert.equal(shown, account.profile_image_url);
    assert.equal(Boolean(shown), Boolean(stored) || uploads > 0);
    returnToForeground();
    await time.pass(0);
    assert.equal(count(UPLOAD), uploads);
  });
}

test('a photo that was deleted on another phone is not uploaded again by this one', async (t) => {
  const time = useVirtualTime(t);
  const photos = { [rohan]: photo };
  const { startAs, state, count } = createSessionWorld({ photos });
  const account = state.logins.find(({ id }) => id === cast.player.login.id)!;
  account.profile_image_url = null;
  await startAs('player');
  await time.pass(0);
  assert.ok(account.profile_image_url);

  // Stands for the deletion on the other phone. The first upload was noted with the photo's `uri`,
  // so the next sign-in finds it in `wasUploaded` and removes it from the device instead of
  // sending it again.
  account.profile_image_url = null;
  const app = await startAs('player');
  await time.pass(0);
  assert.deepEqual([count(UPLOAD), photos], [1, {}]);
  assert.equal(app.getState().session?.playerProfileImageUrl, null);
});

test('a photo that arrives late is not shown for the player who was chosen meanwhile', async (t) => {
  const time = useVirtualTime(t);
  const { startAs, state } = createSessionWorld({
    photos: { [rohan]: photo },
    meet: async (what) => {
      if (what === UPLOAD) await time.wait(3000);
    },
  });
  const account = state.logins.find(({ id }) => id === cast.player.login.id)!;
  const child = createPlayer(state, account, { full_name: 'Dev', gender: 'male', date_of_birth: '2016-01-01' });
  const app = await startAs('player');
  await time.pass(0);
  // The upload is held while the child is chosen. Its answer then finds another session in
  // `held.newest()` and is dropped, so the child keeps null instead of getting the login's photo.
  await app.setActivePlayer(child, app.getState().session!.accessToken);
  await time.pass(3000);
  const { playerId: shown, playerProfileImageUrl } = app.getState().session!;
  assert.deepEqual([shown, playerProfileImageUrl], [child.id, null]);
});

test('a change of a player that ends late does not take the place of who was chosen meanwhile', async (t) => {
  const time = useVirtualTime(t);
  const { startAs } = createSessionWorld();
  const app = await startAs('mother');
  await time.pass(0);
  const { accessToken } = app.getState().session!;
  const players = await app.refreshPlayerAccess();
  const [mother, child] = players;
  assert.ok(players.length > 1 && players.every(({ id }) => actsForPlayer(app.getState().session, id)));
  assert.ok(!actsForPlayer(app.getState().session, aarav));
  const active = () => [app.getState().session?.playerId, app.getState().session?.playerName];

  await app.updateActivePlayer({ ...mother!, full_name: 'Neha Rao' }, accessToken);
  assert.deepEqual(active(), [mother!.id, 'Neha Rao']);
  await app.setActivePlayer(child, accessToken);
  // The child is active now, so a late change of the mother is not taken up. Once nobody is
  // active, the same call makes her the active player again.
  await app.updateActivePlayer(mother!, accessToken);
  assert.deepEqual(active(), [child!.id, 'Zara Kapoor']);
  await app.setActivePlayer(undefined, accessToken);
  await app.updateActivePlayer(mother!, accessToken);
  assert.deepEqual(active(), [mother!.id, 'Neha Kapoor']);

  // A backend may leave out the photo that is no more.
  await app.updateActivePlayer({ ...mother!, profile_image_url: '/neha.jpg' }, accessToken);
  // The field is absent here, which must read as no photo: null, and not the '/neha.jpg' of the
  // call before.
  await app.updateActivePlayer({ id: mother!.id } as PlayerProfile, accessToken);
  assert.equal(app.getState().session?.playerProfileImageUrl, null);
});
