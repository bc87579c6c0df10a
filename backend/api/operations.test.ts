/*
 * Holds the backend's operations against the sample requests that the app's client tests are built
 * on. Clients, samples and operations are read from their folders and joined into one list, which
 * two tests run through: one checks that each request finds an operation that takes it, the other
 * sends it as various strangers with the ids of others. For the second, idsIn picks connected
 * records from a seeded state, and the operations are called directly, without HTTP. A new module
 * is picked up by the ending of its file name.
 */
import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { test } from 'node:test';

import { type ExpectedRequest } from '@/core/api/testing/expectedRequest';
import { createClock } from '@backend/clock';
import { requestTransfer } from '@backend/domain/ownershipRequests';
import { type Operation } from '@backend/http/operation';
import { createOperator } from '@backend/operator';
import { Paged } from '@backend/page';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { playerId } from '@backend/seed/players';
import { seed } from '@backend/seed/seed';
import { createState, recordOf, type State } from '@backend/state';

/** What the modules of a folder with this ending export, by name. */
const exportsOf = <Exported>(folder: string, ending: string) =>
  Object.assign(
    {},
    ...readdirSync(folder)
      .filter((file) => file.endsWith(ending))
      .map((file) => require(join(folder, file))),
  ) as Record<string, Exported>;

/**
 * Resolved from the working directory, so the tests have to be started at the root of the project.
 * The ending leaves out tests, since "Api.test.ts" doesn't end in "Api.ts".
 */
const clients = exportsOf<Record<string, unknown>>(resolve('src/core/api'), 'Api.ts');
const requests = Object.values(exportsOf<ExpectedRequest[]>(resolve('src/core/api/testing'), 'Requests.ts')).flat();

/**
 * Turns each parameter into exactly one segment: "/academies/:academyId/plans" matches
 * "/academies/7/plans", but not "/academies/7" or "/academies/7/8/plans", because the pattern is
 * anchored at both ends.
 */
const matches = (path: string, address: string) => new RegExp(`^${path.replaceAll(/:\w+/g, '[^/]+')}$`).test(address);

/** All that the app sends, by namespace and name, with the operation that answers it. */
const answered = Object.entries(exportsOf<Record<string, Operation>>(__dirname, 'Api.ts')).flatMap(
  ([namespace, operations]) =>
    Object.entries(clients[namespace] ? operations : {}).map(([name, oneOrMore]) => {
      // Samples are matched by the client's function itself and not by its name, so a sample has
      // to refer to the very function that the module exports.
      const sent = requests.filter(({ operation }) => operation === clients[namespace]?.[name]);
      return {
        name: `${namespace}.${name}`,
        requests: sent.map(({ sent: { request, body } }) => {
          const [method, address = ''] = request.split(' ');
          // A URL can't be parsed without a host, so one is made up; only the path and the query
          // are used.
          const { pathname, searchParams } = new URL(address, 'http://backend');
          // One name of the client may be answered by several operations, so the method and path
          // decide. Without a match this stays undefined, and the first test below reports it.
          const operation = [oneOrMore].flat().find((one) => one.method === method && matches(one.path, pathname));
          return { request, operation, query: Object.fromEntries(searchParams), body };
        }),
      };
    }),
);

test('every operation takes what the app sends', () => {
  for (const { name, requests: sent } of answered) {
    // An operation without a sample would pass every check unseen, so it fails here.
    assert.notEqual(sent.length, 0, name);
    for (const { request, operation, ...rest } of sent) {
      assert.ok(operation, `${name} doesn't answer ${request}.`);
      // What is left in rest is the query and the body, which the operation has to accept as the
      // app sends them.
      assert.doesNotThrow(() => operation.check(rest), request);
    }
  }
});

/** What is there for all to see, or opens by a code alone. */
const forEveryone = [
  'GET /academies/:academyId',
  'GET /academies/:academyId/plans',
  'GET /academies/:academyId/public-batches',
  'GET /academies/:academyId/public-batches/:batchId',
  'GET /academies/:academyId/ratings',
  'GET /tournaments/:tournamentId',
  'POST /auth/contact-change/confirm',
];

type Ids = Partial<Record<string, string>>;

/** One thing of each kind, by what a path calls it: what concerns Aarav, his academy and what was taken before. */
function idsIn(state: State): Ids {
  // Certificates and experiences live inside the coach's profile and not in lists of their own, so
  // the seed has to give this coach one.
  const { certificates, experiences } = recordOf(state.logins, cast.coach.login.id).coach_profile!;
  // The order counts: a kind further down is chosen by its links to those above it. Only
  // announcements that aren't published are considered, as the published ones are there to be
  // read.
  const kinds: Record<string, { id: string }[]> = {
    academyId: state.academies,
    announcementId: state.announcements.filter(({ published_at }) => !published_at),
    batchId: state.batches,
    caseId: state.supportCases,
    certificateId: certificates,
    claimId: state.accountClaims,
    closureId: state.closures,
    coachUserId: state.logins,
    correctionId: state.attendanceCorrections,
    enrollmentId: state.enrollments,
    entryId: state.tournamentEntries,
    experienceId: experiences,
    invitationId: state.staffInvitations,
    messageId: state.supportCases.flatMap(({ messages }) => messages),
    notificationId: state.notifications,
    ownershipRequestId: state.ownershipRequests,
    participantId: state.tournamentEntries.flatMap(({ participants }) => participants),
    paymentId: state.payments,
    payoutAccountId: state.payoutAccounts,
    planId: state.plans,
    playerId: state.players,
    recordId: state.attendance,
    refundId: state.payments.flatMap(({ refunds }) => refunds),
    sessionId: state.sessions,
    staffId: state.staff,
    tournamentId: state.tournaments,
    transferId: state.ownershipInvitations,
  };
  // The starting points. Each chosen id joins them, which keeps later choices within the same
  // circle of records.
  const known = new Set([academyId('monsoon'), playerId('Aarav Iyer'), cast.guardian.login.id, cast.coach.login.id]);
  // Looks at a record's own fields only, not at what is nested in them.
  const countKnown = (record: object) => Object.values(record).filter((value) => known.has(value)).length;
  // Takes the record with the most known ids. An enrollment of this player at this academy scores
  // at least 2 and beats that of a teammate, who scores 1 for the academy. Of equals the earlier
  // wins, as sorting is stable. A kind without records throws here, so the state must hold one of
  // each.
  const closest = (records: { id: string }[]) => {
    const { id } = records.toSorted((one, other) => countKnown(other) - countKnown(one))[0]!;
    known.add(id);
    return id;
  };
  return Object.fromEntries(Object.entries(kinds).map(([name, records]) => [name, closest(records)]));
}

/** Where a body calls something by another name than a path. */
const otherNames: Ids = {
  assignedEnrollmentId: 'enrollmentId',
  captainPlayerId: 'playerId',
  planTemplateId: 'planId',
  tournamentEntryId: 'entryId',
};

test('nobody reaches by its id what belongs to others', async () => {
  // A fixed moment keeps the result independent of the day on which the test runs.
  const state = createState(createClock(Date.parse('2026-05-05T10:00:00+05:30')));
  seed(state);
  // Starts a handover of the academy, and the operator's invitation below continues it, so that
  // there is a request and an invitation for ownershipRequestId and transferId to name.
  requestTransfer(state, recordOf(state.logins, cast.owner.login.id), recordOf(state.academies, academyId('monsoon')), {
    recipient_full_name: 'Ravi Shah',
    recipient_email: 'ravi@example.com',
    recipient_phone: '+919876543210',
    previous_owner_action: 'remove',
    reason: 'Retiring soon',
  });
  createOperator(state).inviteOwner('Monsoon');
  const ids = idsIn(state);
  const { academyId: academy, planId, tournamentId } = ids;

  // Each stranger comes with the ids that are rightfully open to them, which replace the foreign
  // ones. The mother has a player of her own at the same academy, so its plan and tournament
  // aren't foreign to her. An entry without a login is a visitor.
  const strangers: { who?: keyof typeof cast; own?: Ids }[] = [
    {},
    { who: 'newcomer' },
    { who: 'mother', own: { playerId: playerId('Zara Kapoor'), academyId: academy, planId, tournamentId } },
    { who: 'rejectedOwner' },
    { who: 'rejectedOwner', own: { academyId: academyId('lakeside') } },
  ];
  for (const { who, own = {} } of strangers) {
    const login = who && recordOf(state.logins, cast[who].login.id);
    for (const { request, operation, query, body } of answered.flatMap((one) => one.requests)) {
      if (!operation || forEveryone.includes(`${operation.method} ${operation.path}`)) continue;
      let isOfOthers = false;
      // Besides finding the id, this notes whether the request touches anything that isn't the
      // stranger's own. The flag starts anew with each request.
      const idOf = (name: string) => {
        isOfOthers ||= !(name in own);
        return own[name] ?? ids[name];
      };
      // Going through JSON makes a copy, so the shared samples stay intact for the next stranger,
      // and it reaches ids at any depth.
      const withIds = (sent: object = {}) =>
        JSON.parse(JSON.stringify(sent), (key, value: unknown) => {
          // Only fields that end in _id or _ids are exchanged, and empty ones stay empty, as they
          // name nothing.
          if (!/_ids?$/.test(key) || !value) return value;
          // For example, assigned_enrollment_ids loses its s, becomes assignedEnrollmentId and is
          // looked up as enrollmentId. A list stays a list, with one id in it.
          const name = key.replace(/s$/, '').replaceAll(/_(.)/g, (_, letter: string) => letter.toUpperCase());
          const id = idOf(otherNames[name] ?? name);
          return Array.isArray(value) ? [id] : id;
        });
      const names = operation.path.match(/(?<=:)\w+/g) ?? [];
      const params = Object.fromEntries(names.map((name) => [name, idOf(name) ?? '']));
      const sent = { params, query: withIds(query), body: body && withIds(body) };
      // Has to come after the ids are filled in, because that is what sets the flag. A request
      // that names only the stranger's own things, or no id, proves nothing here.
      if (!isOfOthers) continue;
      // The async wrapper turns an error that is thrown at once into a rejection, so that both
      // kinds end up in the same handler.
      const answer = async () => operation.answer({ state, caller: login && { login, signInId: '' }, ...sent });
      // Being refused with 401, 403 or 404 counts as reaching nothing. Any other error, such as a
      // 409, is kept as the outcome and fails the test, because the request got further than a
      // stranger should.
      const outcome = await answer().then(
        (data) => (data instanceof Paged ? data.data : data),
        (reason) => ([401, 403, 404].includes(reason.status) ? null : reason),
      );
      // An empty list gives nothing away. An operation that succeeds without data yields
      // undefined, which isn't null, so a silent change fails as well.
      const isNothing = outcome === null || (Array.isArray(outcome) && outcome.length === 0);
      assert.ok(isNothing, `${who ?? 'A visitor'} may ${request}`);
    }
  }
});
