/** A problem in the user's words, and what to do about it. */
type QuickHelp = { title: string; body: string };

export const PLAYER_FAQS: QuickHelp[] = [
  {
    title: 'My payment is still pending',
    body: 'Open the plan under Plans: a payment in cash counts as soon as the academy has confirmed it, an online payment within a few minutes. If you have paid and nothing changes, create a ticket in the category Payment & Refund.',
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
    body: 'Open Payments under More to see the state of the payout, and check that the payout account is verified. If the payout is marked as paid but your bank has not received it, create a ticket in the category Payout & Bank.',
  },
  {
    title: 'A staff member can’t reach the academy',
    body: 'Open Staff under More and check that the person has accepted the invitation and is active. If everything looks right there, create a ticket in the category Staff Access.',
  },
];
