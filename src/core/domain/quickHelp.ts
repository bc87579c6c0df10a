/** A problem in the user's words, and what to do about it. */
export type QuickHelp = { title: string; body: string };

export const PLAYER_FAQS: QuickHelp[] = [
  {
    title: 'My payment is still pending',
    body: 'Choose Pending under Plans: there you can resume a payment that was interrupted, and see cash that the academy has yet to confirm. If you have paid online already, don’t pay again but create a ticket in the category Payment & Refund.',
  },
  {
    title: 'My attendance is wrong',
    body: 'Open the plan under Plans and press Request Correction, so that the academy can check the session. If the academy does not answer, create a ticket in the category Attendance.',
  },
  {
    title: 'I don’t know whom to ask',
    body: 'Ask your academy, whose page you find with the search on Home, about training times, batches and coaches. For your account, payments or anything that worries you, create a ticket here in the category that fits best.',
  },
];

export const PARTNER_FAQS: QuickHelp[] = [
  {
    title: 'My academy is still under review',
    body: 'The status screen shows how far the review is and whether something is missing from your application. If nothing has changed for several days, create a ticket in the category Onboarding.',
  },
  {
    title: 'My payout has not arrived',
    body: 'Open Finance under More: Payments & Settlements shows the state of each payout, and Payout Account whether your bank details are verified. If a payout is marked as paid but your bank has not received it, create a ticket in the category Payout & Bank.',
  },
  {
    title: 'A staff member can’t reach the academy',
    body: 'Open Academy under More, then Staff: whoever is pending there has yet to accept the invitation. If the person is active and still can’t get in, create a ticket in the category Staff Access.',
  },
];
