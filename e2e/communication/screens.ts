import { announcementId } from '@backend/seed/announcements';
import { ticketId } from '@backend/seed/supportCases';
import { type ScreensIn } from '@e2e/phone/tour';

const ticket = (subject: string) => `/support-ticket?id=${ticketId(subject)}`;

export const player: ScreensIn = () => ({
  guardian: [
    '/announcements',
    `/announcement/${announcementId('Friday starts at six')}`,
    '/help-support',
    '/help-support > Quick help > My payment is still pending',
    '/support-ticket-create?category=safety_privacy',
    '/support-ticket-create > Choose a support topic',
    ticket('Sunday is missing in the history'),
    ticket('The map stays grey'),
  ],
  newcomer: ['/help-support', '/support-ticket'],
});

export const partner: ScreensIn = () => ({
  ownerOfTwo: [
    '/help-support',
    '/help-support > VIEW ALL 50 TICKETS',
    '/partner-announcements',
    '/partner-announcements > Show full announcement text',
    '/partner-reviews',
  ],
  owner: [
    '/partner-reviews',
    '/partner-announcement-create',
    '/partner-announcement-create > Specific batch',
    `/partner-announcement-create?announcementId=${announcementId('Sunday match moves')} > Preview announcement`,
    '/support-ticket-create?category=onboarding&subject=Our%20academy',
    ticket('Our bank has a new name'),
  ],
  coach: ['/partner-announcements', '/announcements'],
  independentCoach: ['/help-support > Quick help'],
});
