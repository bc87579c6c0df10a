/*
 * Declares the read-only reports of an academy as routes: who may ask, which query a request
 * carries and which domain function answers it. Each handler passes on the state, the id of the
 * academy and the checked query, so the figures are worked out in the domain. `satisfies` has the
 * compiler hold the operations against those of the client.
 */
import { z } from 'zod';

import { type reportApi as client } from '@/core/api/reportApi';
import { cashRequestsAt } from '@backend/domain/cashRequests';
import { dashboardStats } from '@backend/domain/dashboardStats';
import { financeReport } from '@backend/domain/finance';
import { type Answers, staffWith } from '@backend/http/operation';
import { pageFields } from '@backend/page';

import { day } from './fields';

/**
 * The dashboard names no permission, the two money reports ask for `view_revenue_payments`. Query
 * values arrive as text, hence `z.coerce`: a `page_size` of "50" becomes 50, while "0", "101" and
 * "2.5" are refused.
 */
export const reportApi = {
  getAcademyDashboardStats: staffWith()(
    'GET /reports/academies/:academyId/dashboard-stats',
    { query: { as_of_date: day } },
    ({ state, academy, query }) => dashboardStats(state, academy.id, query.as_of_date),
  ),
  getAcademyFinance: staffWith('view_revenue_payments')(
    'GET /reports/academies/:academyId/finance',
    {
      query: {
        status: z.enum(['initiated', 'pending', 'captured', 'failed', 'partially_refunded', 'refunded']).optional(),
        source_type: z.enum(['enrollment', 'tournament']).optional(),
        date_from: day.optional(),
        date_to: day.optional(),
        page_size: z.coerce.number().int().min(1).max(100),
      },
    },
    ({ state, academy, query }) => financeReport(state, academy.id, query),
  ),
  getAcademyCashRequests: staffWith('view_revenue_payments')(
    'GET /reports/academies/:academyId/cash-requests',
    {
      query: {
        sort_order: z.enum(['newest', 'oldest']),
        status_filter: z.enum(['all', 'pending', 'received', 'cancelled', 'rejected', 'refunded']),
        ...pageFields,
      },
    },
    ({ state, academy, query }) => cashRequestsAt(state, academy.id, query),
  ),
} satisfies Answers<typeof client>;
