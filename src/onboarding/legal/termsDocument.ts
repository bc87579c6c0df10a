/*
 * Holds the wording of the terms as data, which TermsAndConditionsScreen hands to
 * LegalDocumentScreen to draw. The version has a constant of its own, so the terms can move to a
 * new one while the privacy notice keeps its own; the effective date is common to both. The
 * contact address is filled in only in the last section, and earlier sections that ask the reader
 * to write to us rely on it being there. That paragraph is a template string for this reason; the
 * others are fixed text.
 */
import { LEGAL_CONTACT_EMAIL, TERMS_VERSION } from '@/core/legal';

import { LEGAL_EFFECTIVE_DATE, type LegalDocument } from './legalDocument';

/**
 * Titles carry their numbers by hand, and the test compares them with their places. A section put
 * in after the fourth moves fifteen titles, 5 to 19; if they stay as they are, the sixth place
 * holds a second 5 and the test fails. No section refers to another by number, so the titles are
 * all that needs renumbering. The age of 18 in the first section also stands in the privacy
 * notice, in its section on children, and the two have to agree. Within one list no text may occur
 * twice, as the screen uses it as the key.
 */
export const termsDocument: LegalDocument = {
  title: 'TERMS & CONDITIONS',
  version: TERMS_VERSION,
  effectiveDate: LEGAL_EFFECTIVE_DATE,
  introduction: [
    'These Terms apply to everyone who uses Kevrando: players and guardians in the Kevrando app, and academy owners, administrators and coaches in Kevrando Partner.',
    'By creating an account or using Kevrando you accept these Terms. If you do not agree with them, please do not use the service.',
  ],
  sections: [
    {
      title: '1. Who may use Kevrando',
      paragraphs: [
        'You need to be at least 18 years old to have an account of your own, and able to enter into a binding agreement.',
        'Players under 18 take part through a profile that a parent or legal guardian creates and manages. The guardian accepts these Terms for the child, and is responsible for what is done through that profile.',
      ],
    },
    {
      title: '2. What Kevrando provides',
      paragraphs: [
        'Kevrando helps players find sports academies, buy training plans, follow their attendance and enter tournaments. It gives academies the tools to run their plans, batches, staff, attendance, payments and tournaments.',
        'Training and tournaments are offered and held by the academies, not by Kevrando. When you buy a plan or enter a tournament, your agreement about the training or the event is with the academy.',
      ],
    },
    {
      title: '3. Accounts and roles',
      paragraphs: [
        'Give correct details when you register, and keep them up to date. Each account is for one person.',
        'Keep your password to yourself. If you think that someone else has used your account, change the password and write to us at once.',
        'What you can see and do depends on your role. An academy decides which permissions its staff have, and may change or withdraw them.',
      ],
    },
    {
      title: '4. Plans, enrollment, and attendance',
      bullets: [
        'A plan gives a number of training sessions in one sport, to be used within its validity. Both are shown before you pay. If the academy later extends or shortens the validity, you are notified.',
        'An enrollment begins once the payment is confirmed: by the payment service, or by the academy when you pay in cash.',
        'The academy marks attendance, and each session attended is taken from the plan. If a mark is wrong, you can ask for a correction in the app.',
        'Some batches are open to every player with a suitable plan. Others are only for players whom the academy assigns to them.',
      ],
    },
    {
      title: '5. Prices, payments, and receipts',
      paragraphs: [
        'Academies set the prices of their plans and tournaments. The full amount is shown before you confirm a payment.',
        'Online payments are carried out by a payment service, whose own terms apply to them as well. Kevrando does not store your card details. Where an academy accepts cash, your request stays open until the academy confirms that it has received the money, or declines it.',
        'Confirmed payments appear in the app with their receipt. Please check it, and tell us if something is not right.',
      ],
    },
    {
      title: '6. Cancellations and refunds',
      paragraphs: [
        'Whether a plan can be cancelled, and what is refunded, depends on the academy’s own rules and on the law. Ask the academy before you buy if you are unsure.',
        'When an organizer cancels a tournament, the entry fees that can be refunded are returned. Fees paid in cash are returned by the organizer.',
        'Online refunds go back to the means of payment that you used; your bank decides how soon they appear. Nothing in these Terms takes away a refund that the law gives you.',
      ],
    },
    {
      title: '7. Tournaments',
      paragraphs: [
        'The organizer sets the format, the categories, the eligibility and the rules of play. Read them before you enter, and give correct details for every participant.',
        'A team’s captain may enter only players who agree to take part. The organizer may refuse or remove an entry that does not meet the rules.',
      ],
    },
    {
      title: '8. Reviews, images, and other content',
      paragraphs: [
        'What you write or upload remains yours. You allow Kevrando to store it and to show it where the service needs it, for example a review on an academy’s page, for as long as it is part of the service.',
        'Write reviews that are honest and come from your own experience. Upload only pictures and documents that you may share, and pictures of children only with the consent of their guardians. We may remove content that breaks these Terms.',
      ],
    },
    {
      title: '9. Academy and staff responsibilities',
      bullets: [
        'Academies keep their profile, licences, prices, schedules and payout details correct and up to date.',
        'They hold the training and the tournaments that they sell, with suitable coaches, grounds and equipment, and with care for the safety of every participant.',
        'They use the personal data of players and guardians only to run their training and events, and give staff no more access than their work needs.',
        'They follow the laws that apply to them, those on the protection of children and on taxes included.',
      ],
    },
    {
      title: '10. Prohibited use',
      paragraphs: [
        'Do not use Kevrando to deceive, harass or endanger anyone, to act in another person’s name, to reach accounts or data that are not yours, to collect data about others, to spread harmful software, or to disturb the service.',
      ],
    },
    {
      title: '11. Verification and safety',
      paragraphs: [
        'We review an academy’s application and documents before its profile is published. This is a check of what the academy has told us. It is no guarantee of its quality or safety.',
        'Sport carries a risk of injury. Make sure that the training suits the player’s health, tell the academy what it needs to know, and in an emergency call the emergency services first.',
      ],
    },
    {
      title: '12. Availability and third-party services',
      paragraphs: [
        'We work to keep Kevrando available and correct, but it may be interrupted for maintenance or by faults. Some functions depend on the services of others, such as payments, maps and notifications, and on your phone and its connection.',
      ],
    },
    {
      title: '13. Suspension and termination',
      paragraphs: [
        'You can delete your account in the app at any time; the app shows you first what will be deleted and what stands in the way. We may suspend or close an account that seriously or repeatedly breaks these Terms or endangers others. Unless the law or someone’s safety forbids it, we tell you the reason.',
      ],
    },
    {
      title: '14. Disclaimers and liability',
      paragraphs: [
        'Kevrando is a service between players and academies. As far as the law allows, we are not liable for the training, events, conduct or content of academies and other users.',
        'Nothing in these Terms limits a liability that cannot be limited by law, or the rights that you have as a consumer.',
      ],
    },
    {
      title: '15. Intellectual property',
      paragraphs: [
        'The Kevrando name, logo, design and software belong to the operator or its licensors. You may use them only as part of the service.',
      ],
    },
    {
      title: '16. Privacy',
      paragraphs: [
        'The Privacy Notice explains which personal data we handle, why, and what choices you have. Please read it together with these Terms.',
      ],
    },
    {
      title: '17. Changes to these Terms',
      paragraphs: [
        'We may change these Terms when the service or the law changes. The app always shows the current version and the date from which it applies. If a change matters to your rights, we tell you before it takes effect.',
      ],
    },
    {
      title: '18. Governing law and disputes',
      paragraphs: [
        'The laws of India apply to these Terms. Please write to us first, so that we can try to settle a dispute together. If we cannot, the courts that the law names decide.',
      ],
    },
    {
      title: '19. Contact and grievances',
      paragraphs: [
        `For questions about your account, payments, safety or these Terms, and for complaints, write to ${LEGAL_CONTACT_EMAIL}.`,
      ],
    },
  ],
};
