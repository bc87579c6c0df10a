/*
 * Holds the wording of the privacy notice as data, which PrivacyPolicyScreen hands to
 * LegalDocumentScreen to draw. The version, the operator's name and the contact address come from
 * the core constants; the address is filled in twice, in the introduction and in the last section.
 * The effective date is shared with the terms, so changing it changes what both screens show. The
 * date of the contact details is kept apart from it and appears only in the introduction.
 */
import { LEGAL_CONTACT_EMAIL, LEGAL_OPERATOR_NAME, PRIVACY_NOTICE_VERSION } from '@/core/legal';

import { LEGAL_EFFECTIVE_DATE, type LegalDocument } from './legalDocument';

/** When the operator's name and address were last changed. */
const LEGAL_CONTACT_UPDATED_DATE = '31 August 2026';

/**
 * The number in a title is typed by hand and must match its place: a section added after the third
 * turns the old 4 to 8 into 5 to 9, or the test of the legal documents fails. Section 6 speaks of
 * "the purposes above" and so has to stay below section 2. Several sentences state what the apps
 * do, such as not following the location in the background, and become untrue if that changes. The
 * apostrophes are typographic because a straight one would end the single-quoted string.
 */
export const privacyDocument: LegalDocument = {
  title: 'PRIVACY NOTICE',
  version: PRIVACY_NOTICE_VERSION,
  effectiveDate: LEGAL_EFFECTIVE_DATE,
  introduction: [
    `Kevrando and Kevrando Partner are operated by ${LEGAL_OPERATOR_NAME}. For privacy questions and requests, write to ${LEGAL_CONTACT_EMAIL}. These operator and contact details were updated on ${LEGAL_CONTACT_UPDATED_DATE}.`,
    'This notice explains which personal data we handle when you use either app, why we need it, who receives it, and what you can decide yourself.',
    'It belongs to the Terms & Conditions, which set the rules for using the service.',
  ],
  sections: [
    {
      title: '1. Data we collect',
      bullets: [
        'Account data: your name, email address, mobile number, role and, if you add one, a profile photo. Neither academies nor other users ever see your password.',
        'Player profiles: name, date of birth and gender, and who manages the profile. When a player takes over a profile from a guardian, we may ask for a photo of an identity document.',
        'Training data: plans, enrollments, batches, attendance and requests to correct it.',
        'Tournament data: entries, teams, invitations and the details that an organizer asks for.',
        'Payment data: what was paid, when, how and to whom. Card and bank details for online payments are entered with the payment service and do not reach us.',
        'Partner data: academy profiles, addresses and licences, coach profiles and certificates, staff roles and permissions, and the bank account to which an academy’s money is paid, with a proof of it.',
        'Messages and technical data: reviews, support requests with their pictures and the versions of the app and of your phone’s system, and the address at which your phone receives notifications. If you allow it, also your location, to find academies near you.',
      ],
    },
    {
      title: '2. Why we use data',
      bullets: [
        'To provide the service: to sign you in, show academies and tournaments, and run enrollments, attendance and payments.',
        'To tell you what concerns you, such as a changed session, an invitation or a payment.',
        'To keep people safe and the service honest: to review academies, verify identities where an account changes hands, prevent misuse and answer complaints.',
        'To meet legal duties, for example in accounting and taxes.',
      ],
    },
    {
      title: '3. Who receives data',
      paragraphs: [
        'An academy sees the data of the players who train or compete there, contact details included, as far as its staff need it for their work. Academies can also look for registered coaches and administrators, and see their contact details and coach profile. Reviews are public and show the player’s name, photo and plan. Of a child they show the first name alone, and they go when its profile is deleted.',
        'Companies that work for us, for hosting, payments, notifications, email and maps, receive only what their task needs. We give data to authorities when the law requires it. We do not sell personal data.',
      ],
    },
    {
      title: '4. Children and guardian profiles',
      paragraphs: [
        'Players under 18 have no account of their own. A parent or legal guardian creates their profile, gives the consent for it, and can view, change and delete it. A photo that a guardian adds to such a profile stays on the guardian’s phone. Players who put together a tournament team can find a child by name, and see the child’s age and gender; only the guardian can accept their invitation.',
        'When a player has turned 18, the guardian can hand the profile over. Once the player has confirmed their email address and mobile number and accepted, they alone manage the profile, and the guardian no longer sees it.',
      ],
    },
    {
      title: '5. Location and device permissions',
      paragraphs: [
        'The apps ask for a permission only when a function needs it: your location to show academies near you or to confirm an academy’s address, the camera and photos for pictures that you choose, and notifications to keep you informed. You can refuse each of them, or withdraw it in your phone’s settings, and go on using the rest of the app. We do not follow your location in the background.',
      ],
    },
    {
      title: '6. Retention and security',
      paragraphs: [
        'We keep personal data for as long as your account exists and the purposes above require it. After that it is deleted, or changed so that it no longer points to you.',
        'Some records must be kept longer, such as those of payments. Before you delete your account, the app shows you what will be deleted and what may be kept.',
        'Data travels encrypted between the apps and our servers, your sign-in is kept in your phone’s protected storage, and access is limited by role. No system is entirely safe. If a breach puts you at risk, we inform you and the authorities as the law requires.',
      ],
    },
    {
      title: '7. Your choices and rights',
      paragraphs: [
        'In the app you can view and correct your data, change or remove your photo, delete a profile that you manage, and delete your account. To correct a date of birth, please write to us.',
        'You can also write to us to ask for a copy of your data, for its correction or deletion, or to withdraw a consent. We may need to check first that the request comes from you. If our answer does not satisfy you, you can turn to the data protection authority.',
      ],
    },
    {
      title: '8. Updates and contact',
      paragraphs: [
        `When we change this notice, the app shows the new version and its date, and we tell you about changes that matter. For privacy questions, requests about your rights and complaints, write to ${LEGAL_CONTACT_EMAIL}.`,
      ],
    },
  ],
};
