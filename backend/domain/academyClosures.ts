import {
  type ClosurePreview,
  type ClosureRequest,
  type ClosureStatus,
  type NewClosureRequest,
} from '@/core/api/records/academyClosure';
import { type AcademyRecord, type ClosureRecord, type Ending } from '@backend/records/academies';
import { type Login } from '@backend/records/logins';
import { Refusal } from '@backend/refusal';
import { recordOf, type State } from '@backend/state';

import { statusOf as enrollmentStatusOf } from './enrollments';
import { totalsOf } from './finance';
import { tellStaff } from './notifications';
import { offerUnderWay, openRequestAt } from './ownershipStatus';
import { statusOf as paymentStatusOf, voidPayments } from './payments';
import { publicTournament } from './tournaments';

/** What an academy has yet to bring to an end, by kind. Those without any are left out. */
function openItems(state: State, academyId: string) {
  const isHere = ({ academy_id }: { academy_id: string }) => academy_id === academyId;
  const payments = state.payments.filter(isHere);
  const items = {
    active_enrollments: state.enrollments.filter(isHere).filter((one) => enrollmentStatusOf(state, one) === 'active'),
    cash_requests: payments.filter((payment) => paymentStatusOf(payment) === 'pending'),
    cash_refunds: payments.flatMap(({ refunds }) => refunds).filter(({ processed_at }) => !processed_at),
    attendance_corrections: state.attendanceCorrections.filter(isHere).filter(({ status }) => status === 'pending'),
    tournaments: state.tournaments
      .filter(isHere)
      .filter((tournament) => ['published', 'closed'].includes(publicTournament(state, tournament).status)),
  };
  return Object.fromEntries(
    Object.entries(items)
      .filter(([, open]) => open.length > 0)
      .map(([kind, { length }]) => [kind, length]),
  ) as Partial<Record<keyof typeof items, number>>;
}

const labels: Record<keyof ReturnType<typeof openItems>, string> = {
  active_enrollments: 'Plans that still run',
  cash_requests: 'Cash requests that await your decision',
  cash_refunds: 'Cash refunds that players wait for',
  attendance_corrections: 'Attendance requests that await an answer',
  tournaments: 'Tournaments that have yet to be played or cancelled',
};

const linesFor = (items: ReturnType<typeof openItems>) =>
  Object.entries(items).map(([kind, count]) => `${labels[kind as keyof typeof labels]}: ${count}`);

/** Only what the owner can do beforehand stands in the way of the wish itself. */
export function closurePreview(state: State, academy: AcademyRecord): ClosurePreview {
  const items = openItems(state, academy.id);
  const handover =
    offerUnderWay(state, academy.id) ??
    (openRequestAt(state, academy.id) && 'The academy is being handed over. Cancel that first.');
  const request_blockers = [
    ...(academy.operational_status === 'active' ? [] : [`${academy.name} is closing already.`]),
    ...(handover ? [handover] : []),
    ...(items.cash_requests ? [`${labels.cash_requests}: ${items.cash_requests}`] : []),
  ];
  return {
    academy_name: academy.name,
    can_request: request_blockers.length === 0,
    request_blockers,
    blocker_counts: items,
  };
}

export const openClosureOf = (state: State, academyId: string) =>
  state.closures.find(({ academy_id, ending }) => academy_id === academyId && !ending);

function standingOf(state: State, { academy_id }: ClosureRecord) {
  const items = openItems(state, academy_id);
  const { available_for_payout_minor, reserved_payouts_minor } = totalsOf(state, academy_id);
  const balance = available_for_payout_minor + reserved_payouts_minor;
  const blockers = [...linesFor(items), ...(balance === 0 ? [] : ['The balance has yet to be settled.'])];
  return { items, balance, blockers };
}

export function publicClosure(state: State, closure: ClosureRecord): ClosureRequest {
  const { items, balance, blockers } = standingOf(state, closure);
  const { ending } = closure;
  const isReady = blockers.length === 0;
  const by = (status: ClosureStatus) => (ending?.status === status ? ending.by : null);
  return {
    id: closure.id,
    academy_name: recordOf(state.academies, closure.academy_id).name,
    status: ending?.status ?? (isReady ? 'ready' : 'winding_down'),
    reason: closure.reason,
    last_service_date: closure.last_service_date,
    requested_at: closure.requested_at,
    requested_by_name: recordOf(state.logins, closure.requested_by_id).full_name,
    blockers: ending ? [] : blockers,
    blocker_counts: ending ? {} : items,
    financial_balance_minor: ending ? 0 : balance,
    ready_to_finalize: !ending && isReady,
    outcome_reason: ending?.reason ?? null,
    outcome_at: ending?.at ?? null,
    completed_by_name: by('completed'),
    cancelled_by_name: by('cancelled'),
    reviewed_by_name: by('rejected'),
  };
}

/** The newest first. */
export const closuresOf = (state: State, academyId: string) =>
  state.closures.filter(({ academy_id }) => academy_id === academyId).toReversed();

const tellManagers = (state: State, { id, academy_id }: ClosureRecord, title: string, body: string) =>
  tellStaff(state, academy_id, ['academy_owner', 'academy_admin'], {
    notification_type: 'academy_closure_update',
    title,
    body,
    related_entity_type: 'academy_closure_request',
    related_entity_id: id,
  });

const nameOf = (text: string) => text.trim().toLowerCase();

/** From now on the academy takes nothing new, and brings to an end what it has begun. */
export function requestClosure(
  state: State,
  login: Login,
  academy: AcademyRecord,
  { confirmation_name, reason, last_service_date }: Omit<NewClosureRequest, 'current_password'>,
) {
  if (nameOf(confirmation_name) !== nameOf(academy.name)) throw new Refusal(422, `Type ${academy.name} to confirm.`);
  if (last_service_date < state.clock.date()) throw new Refusal(422, 'The last service date cannot be in the past.');
  const [blocker] = closurePreview(state, academy).request_blockers;
  if (blocker) throw new Refusal(409, blocker);
  const closure: ClosureRecord = {
    id: state.newId(),
    academy_id: academy.id,
    reason,
    last_service_date,
    requested_at: state.clock.instant(),
    requested_by_id: login.id,
    ending: null,
  };
  state.closures.push(closure);
  academy.operational_status = 'closing';
  tellManagers(state, closure, `${academy.name} is closing`, 'Nobody can buy anything new. What has begun goes on.');
  return closure;
}

const outcomes = {
  cancelled: { status: 'active', title: 'goes on', body: 'The closure was called off.' },
  rejected: { status: 'active', title: 'stays open', body: 'Kevrando has not accepted the closure.' },
  completed: { status: 'closed', title: 'is closed', body: 'Its records are kept.' },
} as const;

export function endClosure(state: State, academy: AcademyRecord, { status, reason, by }: Omit<Ending, 'at'>) {
  const closure = openClosureOf(state, academy.id);
  if (!closure) throw new Refusal(409, `${academy.name} is not closing.`);
  const [blocker] = status === 'completed' ? standingOf(state, closure).blockers : [];
  if (blocker) throw new Refusal(409, blocker);
  const outcome = outcomes[status];
  closure.ending = { status, reason, by, at: state.clock.instant() };
  academy.operational_status = outcome.status;
  if (status === 'completed') voidOrders(state, academy);
  tellManagers(state, closure, `${academy.name} ${outcome.title}`, reason ?? outcome.body);
}

/** Nobody can pay a closed academy. What somebody pays in a sheet that is still open goes back. */
function voidOrders(state: State, academy: AcademyRecord) {
  const open = state.payments.filter(
    (payment) => payment.academy_id === academy.id && paymentStatusOf(payment) === 'initiated',
  );
  for (const { purchase_id } of open) voidPayments(state, purchase_id, `${academy.name} has closed`);
}

/** The bank has returned the last payout: the owner has to mend the account before the academy can close. */
export function reopenClosure(state: State, academyId: string) {
  const academy = recordOf(state.academies, academyId);
  const closure = closuresOf(state, academyId)[0];
  if (academy.operational_status !== 'closed' || !closure) return;
  closure.ending = null;
  academy.operational_status = 'closing';
  tellManagers(state, closure, `${academy.name} cannot close yet`, 'The bank has returned the last payout.');
}
