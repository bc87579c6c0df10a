import { academyApi } from '@/core/api/academyApi';
import { payoutAccountApi } from '@/core/api/payoutAccountApi';
import { type FinanceSourceType } from '@/core/api/records/finance';
import { type PaymentStatus } from '@/core/api/records/payment';
import { reportApi } from '@/core/api/reportApi';

/** Which payments are listed. An empty date is none. */
export type FinanceQuery = {
  status?: PaymentStatus;
  source_type?: FinanceSourceType;
  date_from: string;
  date_to: string;
};

export type Finance = Awaited<ReturnType<typeof loadFinance>>;

/** All of it or nothing, so that no figure on the screen is older than another. */
export async function loadFinance(academyId: string, accessToken: string, query: FinanceQuery) {
  const [report, account, settings, cashRequests] = await Promise.all([
    reportApi.getAcademyFinance(academyId, accessToken, query),
    payoutAccountApi.get(academyId, accessToken),
    academyApi.getPaymentSettings(academyId, accessToken),
    reportApi.getAcademyCashRequests(academyId, accessToken, { page_size: 1 }),
  ]);
  return { query, report, account, settings, cashRequests };
}

/** Whether both ask for the same payments. */
export const isSameQuery = (one: FinanceQuery, other: FinanceQuery) =>
  one.status === other.status &&
  one.source_type === other.source_type &&
  one.date_from === other.date_from &&
  one.date_to === other.date_to;
