/*
 * Reads an academy's dashboard figures, finance report and cash requests from the reports
 * endpoints. Each method joins a path and a query string, hands them to apiRequest with the
 * caller's token and returns its promise. Nothing is kept between calls.
 */
import { apiRequest } from './client';
import { path, query } from './path';
import { type AcademyDashboardStats } from './records/academy';
import {
  type AcademyFinanceReport,
  type CashRequestReport,
  type CashRequestSortOrder,
  type CashRequestStatusFilter,
  type FinanceSourceType,
} from './records/finance';
import { type PaymentStatus } from './records/payment';

type FinanceOptions = {
  status?: PaymentStatus;
  source_type?: FinanceSourceType;
  date_from?: string;
  date_to?: string;
  page_size?: number;
};
type CashRequestOptions = {
  sort_order?: CashRequestSortOrder;
  status_filter?: CashRequestStatusFilter;
  page?: number;
  page_size?: number;
};

export const reportApi = {
  getAcademyDashboardStats: (academyId: string, accessToken: string, asOfDate: string) =>
    apiRequest<AcademyDashboardStats>(
      path`/reports/academies/${academyId}/dashboard-stats` + query({ as_of_date: asOfDate }),
      { accessToken },
    ),
  // page_size is taken out of the options and put back last, so it is 50 when left out, while the
  // other filters pass through as given.
  getAcademyFinance: (academyId: string, accessToken: string, { page_size = 50, ...filters }: FinanceOptions = {}) =>
    apiRequest<AcademyFinanceReport>(path`/reports/academies/${academyId}/finance` + query({ ...filters, page_size }), {
      accessToken,
    }),
  // Each default stands alone: { page: 2 } still asks for 'newest', 'all' and a page size of 50.
  getAcademyCashRequests: (
    academyId: string,
    accessToken: string,
    { sort_order = 'newest', status_filter = 'all', page = 1, page_size = 50 }: CashRequestOptions = {},
  ) =>
    apiRequest<CashRequestReport>(
      path`/reports/academies/${academyId}/cash-requests` + query({ sort_order, status_filter, page, page_size }),
      { accessToken },
    ),
};
