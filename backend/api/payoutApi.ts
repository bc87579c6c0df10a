/*
 * Takes an owner's request for a payout, which must repeat the password of the login.
 */
import { z } from 'zod';

import { type payoutApi as client } from '@/core/api/payoutApi';
import { checkCurrentPassword } from '@backend/domain/passwords';
import { requestPayout } from '@backend/domain/payouts';
import { type Answers, staffWith } from '@backend/http/operation';

export const payoutApi = {
  requestOwner: staffWith('academy_owner')(
    'POST /academies/:academyId/payouts',
    {
      body: {
        current_password: z.string(),
        expected_amount_minor: z.int(),
        payout_account_id: z.string(),
        payout_account_verified_at: z.string(),
      },
    },
    ({ state, login, academy, body: { current_password, ...asked } }) => {
      // The result is not used, so only a throw can stop the request. It therefore has to stand
      // before requestPayout.
      checkCurrentPassword(login, current_password);
      // The password was split off above, so asked holds just the amount and the account details.
      requestPayout(state, academy, asked);
    },
  ),
} satisfies Answers<typeof client>;
