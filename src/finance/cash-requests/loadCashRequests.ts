import { loadAllPages } from '@/core/api/allPages';
import { type CashRequest, type CashRequestSortOrder, type CashRequestStatusFilter } from '@/core/api/records/finance';
import { reportApi } from '@/core/api/reportApi';
import { type PageRequest } from '@/core/data/usePagedList';

import { isAwaitingAction, isSameWait } from './requestTexts';

const PAGE_SIZE = 50;

export type Search = { sort_order: CashRequestSortOrder; status_filter: CashRequestStatusFilter };

export async function loadCashRequests({ page }: PageRequest, academyId: string, accessToken: string, search: Search) {
  const query = { ...search, page, page_size: PAGE_SIZE };
  const { transactions, ...report } = await reportApi.getAcademyCashRequests(academyId, accessToken, query);
  return { data: transactions, meta: { total: report.filtered_total }, ...report };
}

type CashRequestPage = Awaited<ReturnType<typeof loadCashRequests>>;

/** What was loaded before a decision, with what has come of it. */
export function withDecided(pages: CashRequestPage[], before: CashRequest, now: CashRequest) {
  const isOld = (one: CashRequest) => isSameWait(one, before);
  if (!pages.some(({ data }) => data.some(isOld))) return pages;
  const ended = isAwaitingAction(now) ? 0 : 1;
  return pages.map(({ pending_action_count: awaiting, filtered_total, data, ...page }) => ({
    ...page,
    data: data.map((one) => (isOld(one) ? now : one)),
    pending_action_count: awaiting && awaiting - ended,
    filtered_total: filtered_total - ended,
  }));
}

/** A request as it stands by now, whatever has become of it. The backend shows it to an academy in the list alone. */
export async function findCashRequest(id: string, academyId: string, accessToken: string) {
  // No decision takes it out of this one.
  const all = { sort_order: 'newest', status_filter: 'all' } as const;
  const requests = await loadAllPages(
    (page) => loadCashRequests({ page }, academyId, accessToken, all),
    PAGE_SIZE,
    ({ data, has_more }) => !has_more || data.some((request) => request.id === id),
  );
  return requests.find((request) => request.id === id);
}
