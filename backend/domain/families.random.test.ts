/*
 * Plays random runs of ordering, paying, inviting, taking over and deleting on one shared state,
 * and checks rules that must hold in whatever order these happen. Each seed first puts the seeded
 * records back; each step then draws a player, a login and an action for act, which calls the
 * domain functions. A Refusal is a normal outcome and goes into the history, while other errors
 * end the test. After each step, the players deleted so far in the run are checked against the sum
 * kept just before their deletion.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { randomFrom } from '@/core/testing/randomFrom';
import { type Login } from '@backend/records/logins';
import { type PaymentRecord } from '@backend/records/payments';
import { type Player } from '@backend/records/players';
import { Refusal } from '@backend/refusal';
import { cast, PASSWORD } from '@backend/seed/logins';
import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { testBackend } from '@backend/testing/testBackend';

import { createClaim } from './accountClaims';
import { deleteAccount } from './accountDeletion';
import { acceptClaim } from './accountTakeover';
import { approveCash, requestCash } from './cashRequests';
import { enroll, statusOf } from './enrollments';
import { loginOf } from './logins';
import { keptAmount, statusOf as statusOfPayment } from './payments';
import { deletePlayer } from './playerDeletion';
import { actsFor, isDeleted, ownPlayersOf } from './players';
import { confirmPayment, orderedPayment, orderPayment, ownTarget } from './purchases';

const RUNS = 60;
const STEPS = 50;

const people = ['mother', 'guardianOfAdult', 'player', 'newcomer'] as const;
const players = ['Neha Kapoor', 'Zara Kapoor', 'Jacob Varghese', 'Anna Varghese', 'Rohan Kulkarni'].map(playerId);
const plan = planId('deccan', 'Football Month');

/** How often each happens. */
const weights = {
  order: 6,
  pay: 5,
  'ask to pay in cash': 2,
  'receive cash': 1,
  invite: 4,
  accept: 4,
  'delete the profile': 1.5,
  'delete the account': 0.5,
};

type Action = keyof typeof weights;

/**
 * Weights are doubled because an array needs a whole length: 1.5 becomes 3 entries, while
 * Array(1.5) would throw. So a weight has to be a multiple of 0.5. Of the 48 entries 12 are
 * orders, a quarter of the draws.
 */
const actions = Object.entries(weights).flatMap(([action, weight]) => Array<Action>(weight * 2).fill(action as Action));

test('whoever pays, invites, takes over or deletes, a profile goes to who was invited, and nobody pays for one that is gone', async (t) => {
  const { state } = await testBackend(t);
  // The clock and the two others are left out because structuredClone throws on functions.
  const { clock: _clock, newId: _newId, deliver: _deliver, ...records } = state;
  recordOf(state.players, playerId('Jacob Varghese')).guardian_ids.push(cast.mother.login.id);
  const seeded = structuredClone({ ...records, accountClaims: [], files: [] });

  for (let seed = 1; seed <= RUNS; seed += 1) {
    const random = randomFrom(seed);
    // An empty list gives undefined in spite of the type, so callers whose list may be empty test
    // the result.
    const any = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)]!;
    const happened: string[] = [];
    const fails = (what: string) => `${what}, seed ${seed}:\n${happened.join('\n')}`;
    // The snapshot is copied anew because a run changes records in place, and the next run would
    // start from its leftovers. The state object itself stays, with its clock and ids.
    Object.assign(state, structuredClone(seeded));
    const known = people.map((who) => recordOf(state.logins, cast[who].login.id));
    // Read before the first step, so that a later deletion can't take a contact off the list.
    const emails = [...known.map(({ email }) => email!), 'jacob@example.com', 'anna@example.com'];
    const phones = [...known.map(({ phone }) => phone!), '+919812345678'];
    /** What had been paid for a player by the time of the deletion. */
    const paidFor = new Map<Player, number>();
    const sumFor = ({ id }: Player) =>
      state.payments.reduce((sum, payment) => sum + (payment.player_id === id ? keptAmount(payment) : 0), 0);

    // The reference derives from the payment's id, so paying the same order twice sends the same
    // answer twice.
    const pay = (payer: Login, { id, provider_order_ref: order }: PaymentRecord) => {
      const payment = orderedPayment(state, payer, id);
      const reference = `pay_${id}`;
      const answer = {
        provider_order_ref: order!,
        provider_payment_ref: reference,
        provider_signature: `signature_of_${order}_${reference}`,
      };
      confirmPayment(state, payment, answer, payer);
      const isTold = state.notifications.some(
        ({ login_id, notification_type }) => login_id === payer.id && notification_type === 'payment_refunded',
      );
      assert.ok(keptAmount(payment) > 0 || isTold, fails('nobody tells who has paid that the money goes back'));
    };

    const act = (action: Action, login: Login, player: Player) => {
      const adult = recordOf(state.players, playerId(any(['Jacob Varghese', 'Anna Varghese'])));
      // A function, so that nobody is enrolled unless the login acts for the player. An enrollment
      // that still awaits payment is used again before a new one is made.
      const purchase = () => {
        const own = state.enrollments.filter(({ player_id }) => player_id === player.id);
        const { id } = own.find((one) => statusOf(state, one) === 'pending_payment') ?? enroll(state, player.id, plan);
        return ownTarget(state, login, { enrollment_id: id });
      };
      switch (action) {
        case 'order':
          if (actsFor(login, player)) orderPayment(state, login, purchase());
          break;
        case 'ask to pay in cash':
          if (actsFor(login, player)) requestCash(state, purchase());
          break;
        case 'receive cash': {
          const request = any(state.payments.filter((payment) => statusOfPayment(payment) === 'pending'));
          if (request) approveCash(state, request);
          break;
        }
        case 'pay': {
          // Takes orders in whatever state, so one may be paid twice, or after its player was
          // deleted.
          const order = any(state.payments.filter(({ payer_ids }) => payer_ids.includes(login.id)));
          // The gateway has taken it, so no refusal counts.
          if (order) assert.doesNotThrow(() => pay(login, order), fails('a payment is lost'));
          break;
        }
        case 'invite': {
          // After a takeover the player has no guardians, and the login that was drawn invites
          // instead.
          const [guardianId = login.id] = adult.guardian_ids;
          // Drawn separately, so the address and the number may belong to two different people.
          const contacts = { email: any(emails), phone: any(phones) };
          createClaim(state, recordOf(state.logins, guardianId), adult.id, contacts);
          break;
        }
        case 'accept': {
          const claim = any(state.accountClaims.filter(({ ending }) => !ending));
          if (!claim) break;
          Object.assign(claim, { email_verified: true, phone_verified: true });
          // Whoever might get in tries it.
          const caller = loginOf(state, any([claim.email, claim.phone]));
          // A refusal leaves here for the loop's catch, so the check below runs just for claims
          // that went through.
          const { player_id } = acceptClaim(state, claim.token, PASSWORD, caller);
          const { login_id, guardian_ids } = recordOf(state.players, player_id);
          const owner = recordOf(state.logins, login_id!);
          assert.deepEqual([owner.email, guardian_ids], [claim.email, []], fails('somebody else has the profile'));
          break;
        }
        case 'delete the profile': {
          const own = ownPlayersOf(state, login);
          const remove = () => deletePlayer(state, login, player.id, PASSWORD);
          // With a second profile left, even a Refusal fails the test: doesNotThrow turns it into
          // an AssertionError, which the loop throws on.
          if (own.length > 1 && own.includes(player)) assert.doesNotThrow(remove, fails('two profiles are kept'));
          else remove();
          break;
        }
        default:
          deleteAccount(state, login, PASSWORD);
      }
    };

    for (let step = 0; step < STEPS; step += 1) {
      // Leaves out logins without an address and those that aren't among the people of this test.
      const live = state.logins.filter(({ email }) => email && emails.includes(email));
      const player = recordOf(state.players, any(players));
      // Whoever acts for the player is listed five times in all, so that fewer steps come to
      // nothing. With four live logins, one of them acting, that one is drawn in 5 of 8 cases.
      const login = any([
        ...live,
        ...live.filter((one) => actsFor(one, player)).flatMap((one) => [one, one, one, one]),
      ]);
      if (!login) break;
      const action = any(actions);
      // Noted before the action, since afterwards the sums may have changed. The list holds the
      // records themselves, so filtering it again by isDeleted finds those that this step deleted.
      const before = players.map((id) => recordOf(state.players, id)).filter((one) => !isDeleted(one));
      const paidBefore = new Map(before.map((one) => [one, sumFor(one)]));
      happened.push(`${login.full_name}: ${action}, ${player.full_name}`);
      try {
        act(action, login, player);
      } catch (failure) {
        if (!(failure instanceof Refusal)) throw failure;
        happened.push(`  ${failure.message}`);
      }

      for (const gone of before.filter(isDeleted)) paidFor.set(gone, paidBefore.get(gone)!);
      // Repeated after each later step too, because a late payment or approval could still bring a
      // plan or money back.
      for (const [gone, paid] of paidFor) {
        const isOfGone = ({ player_id }: { player_id: string }) => player_id === gone.id;
        const standings = [
          ...state.enrollments.filter(isOfGone).map((enrollment) => statusOf(state, enrollment)),
          ...state.payments.filter(isOfGone).map(statusOfPayment),
        ];
        const isOpen = standings.some(
          (status) => ['active', 'initiated'].includes(status) || status.startsWith('pending'),
        );
        assert.ok(!isOpen, fails('a deleted player keeps a plan, or can be paid for'));
        // Less is fine, as refunds may follow; more would mean that money came in after the
        // deletion and stayed.
        assert.ok(sumFor(gone) <= paid, fails('money is kept for a deleted player'));
      }
    }
  }
});
