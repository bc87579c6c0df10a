import assert from 'node:assert/strict';
import { test } from 'node:test';

import { requestTransfer } from '@backend/domain/ownershipRequests';
import { inviteOwner } from '@backend/domain/ownershipTransfers';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { startServer } from '@backend/server';
import { recordOf, type State } from '@backend/state';

import { startAndroidApp } from './androidApp';

function invitedOwner(state: State) {
  requestTransfer(state, recordOf(state.logins, cast.owner.login.id), recordOf(state.academies, academyId('monsoon')), {
    recipient_full_name: 'Tara Menon',
    recipient_email: 'tara.menon@example.com',
    recipient_phone: '+919822011223',
    previous_owner_action: 'academy_admin',
    reason: 'I move to the mountains.',
  });
  return inviteOwner(state, state.ownershipRequests.at(-1)!);
}

/** A link, what it shows, how the user puts that aside, and perhaps a field there. */
type Link = [to: string, brings: string, aside: string, field?: string];

const editions = {
  partner: ({ state }: Awaited<ReturnType<typeof startServer>>): Link[] => [
    [
      `/ownership-transfer?token=${invitedOwner(state).token}`,
      'ACCEPT OWNERSHIP',
      'Use a different invitation token',
      'Password',
    ],
    [
      `/staff-activate?token=${state.staffInvitations.find(({ token }) => token)!.token}`,
      'INVITATION VERIFIED',
      'Use a different token',
    ],
  ],
  player: ({ state, operator }: Awaited<ReturnType<typeof startServer>>): Link[] => {
    operator.invitePlayer('Jacob', 'jacob@example.com', '+919822011224');
    return [
      [
        `/adult-account-claim?token=${state.accountClaims.at(-1)!.token}`,
        'PLAYER PROFILE',
        'Use another invitation token',
        'Create password',
      ],
      ['/forgot-password?token=fresh', 'UPDATE PASSWORD', 'Use another account', 'New password'],
    ];
  },
} as const;

for (const [edition, linksFrom] of Object.entries(editions)) {
  test(`a link opens again what was put aside, and nothing else, in the ${edition} edition`, async (t) => {
    const server = await startServer();
    const app = await startAndroidApp({ edition: edition as keyof typeof editions, api: server.addresses.api });
    t.after(server.close);
    t.after(app.stop);
    await app.quiet();
    for (const [to, brings, aside, field] of linksFrom(server)) {
      await app.open(to);
      // The second time is another one: by then the screen has been opened anew.
      for (let time = 1; time <= 2; time += 1) {
        await app.sees(brings);
        await app.press(aside);
        await app.seesNo(brings);
        await app.open(to);
      }
      await app.sees(brings);

      if (!field) continue;
      await app.fill(field, 'a new password');
      await app.open(to);
      const shown = app.shown().find(({ node }) => node.props.accessibilityLabel === field);
      assert.equal(shown?.node.props.text, 'a new password', to);
    }
    assert.deepEqual(app.complaints, []);
  });
}
