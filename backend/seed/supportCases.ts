/*
 * Writes the support tickets of the past, with their answers, pictures and endings, by calling the
 * domain functions on the days when each step took place. asked registers the question and returns
 * a function that registers the later steps of the same ticket. Those steps find the ticket by its
 * subject, through ticketId, so no id has to be passed along. A few tickets are told one by one,
 * and a loop makes fifty more out of the five topics, to give one owner a long history.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { type SupportCaseRequest } from '@/core/api/records/support';
import {
  answerSupportCase,
  attachImage,
  closeSupportCase,
  createSupportCase,
  replyToSupport,
  resolveSupportCase,
} from '@backend/domain/supportCases';
import { recordOf, type State } from '@backend/state';

import { academyId } from './academies';
import { cast } from './logins';
import { type Past } from './past';
import { playerId } from './players';
import { seedId } from './seedId';

/**
 * Has to match the words under which asked registers the question, since ticketAbout finds the
 * ticket by this id. No two tickets may therefore have the same subject.
 */
export const ticketId = (subject: string) => seedId(`ticket ${subject}`);

type Question = Pick<SupportCaseRequest, 'category' | 'subject' | 'message'>;

/**
 * Reads from the media folder next to this one at the time of the call, which is when the event
 * runs. A missing file makes readFileSync throw.
 */
const picture = (name: string) => ({
  file_name: name,
  content_type: 'image/jpeg',
  image_base64: readFileSync(join(import.meta.dirname, '../media', name), 'base64'),
});

type Answered = Question & { answer: string };

/** What the owner of a large academy asks again and again. */
const topics: Answered[] = [
  {
    category: 'payout_bank',
    subject: 'Payout of the month',
    message: 'When does the payout of this month arrive?',
    answer: 'It left us this morning, and reaches your bank within two days.',
  },
  {
    category: 'staff_access',
    subject: 'A coach for Sundays',
    message: 'How do I add a coach who only comes on Sundays?',
    answer: 'Invite the coach as usual, and assign only the batches of the Sunday.',
  },
  {
    category: 'tournament',
    subject: 'Draw with thirteen teams',
    message: 'How does a draw with thirteen teams work?',
    answer: 'Three of them start in the second round.',
  },
  {
    category: 'plans_batches',
    subject: 'One plan for siblings',
    message: 'Can two siblings share one of our plans?',
    answer: 'Each player needs a plan, since attendance is counted for each.',
  },
  {
    category: 'academy_profile',
    subject: 'New picture of the ground',
    message: 'Our page still shows the old ground.',
    answer: 'The new picture shows as soon as we have looked at it.',
  },
];

export function seedSupportCases(state: State, { happened }: Past) {
  const loginOf = (who: keyof typeof cast) => recordOf(state.logins, cast[who].login.id);
  const ticketAbout = (subject: string) => recordOf(state.supportCases, ticketId(subject));

  // The days of the later steps count from the question: asked 24 days ago and resolved with a
  // later of 3, a ticket ends 21 days ago. later mustn't be greater than daysAgo, or the step
  // would lie in the future. It is also part of the event's name, so a ticket has one step a day
  // at most.
  const asked = (
    daysAgo: number,
    who: keyof typeof cast,
    question: Question,
    about: Pick<SupportCaseRequest, 'player_id' | 'academy_id'>,
  ) => {
    const { edition: app_variant } = cast[who];
    const client_context = { app_version: '1.0.0', platform: 'android', os_version: '35', app_variant } as const;
    happened(daysAgo, '09:40', `ticket ${question.subject}`, () =>
      createSupportCase(state, loginOf(who), { ...question, ...about, app_variant, client_context }),
    );
    /** What became of it, some days later. */
    return (later: number, act: (ticket: ReturnType<typeof ticketAbout>) => unknown) =>
      happened(daysAgo - later, '11:15', `ticket ${question.subject} after ${later} days`, () =>
        act(ticketAbout(question.subject)),
      );
  };

  const aarav = { player_id: playerId('Aarav Iyer') };
  asked(
    40,
    'guardian',
    { category: 'technical', subject: 'The map stays grey', message: 'The map of the academy is grey on my phone.' },
    aarav,
  )(2, (ticket) => closeSupportCase(state, ticket));

  asked(
    24,
    'guardian',
    {
      category: 'payment_refund',
      subject: 'Paid twice for one month',
      message: 'My bank shows the same amount two times. Please send one of them back.',
    },
    aarav,
  )(3, (ticket) => resolveSupportCase(state, ticket, 'The second payment was sent back to your account.'));

  const afterPhotos = asked(
    9,
    'guardian',
    {
      category: 'attendance',
      subject: 'Sunday is missing in the history',
      message: 'Aarav played on Sunday, and his coach wrote it down. The app doesn’t show it.',
    },
    aarav,
  );
  // The same day as the question, but at 11:15 and not 09:40, so the ticket is already there. Both
  // pictures go to its first message.
  afterPhotos(0, ({ id, messages }) => {
    for (const name of ['football.jpg', 'banner-1.jpg']) {
      attachImage(state, loginOf('guardian'), id, messages[0]!.id, picture(name));
    }
  });
  afterPhotos(1, (ticket) => answerSupportCase(state, ticket, 'Thank you. Which batch did he play in?'));
  afterPhotos(2, ({ id }) => replyToSupport(state, loginOf('guardian'), id, 'In the match on Sunday morning.'));
  // The four steps fall 9, 8, 7 and 5 days ago. This answer passes 'waiting_for_user', because it
  // ends with a question to the guardian; the other answers leave that argument out.
  afterPhotos(4, (ticket) =>
    answerSupportCase(
      state,
      ticket,
      'The academy has no list of that morning. Could you ask the coach for the time at which he was marked?',
      'waiting_for_user',
    ),
  );

  // Gets an answer a day later, and is neither resolved nor closed here.
  asked(
    6,
    'guardian',
    {
      category: 'safety_privacy',
      subject: 'A stranger takes pictures at the ground',
      message: 'Somebody who belongs to nobody there takes pictures of the children.',
    },
    aarav,
  )(1, (ticket) => answerSupportCase(state, ticket, 'We have called the academy, and will tell you more today.'));

  asked(
    8,
    'owner',
    {
      category: 'payout_bank',
      subject: 'Our bank has a new name',
      message: 'Our bank has merged with another one. Do we have to change anything?',
    },
    { academy_id: academyId('monsoon') },
  )(4, (ticket) => resolveSupportCase(state, ticket, 'Nothing changes: the number of your account stays valid.'));

  // Counts down, so the oldest ticket is registered first: 50 is asked 250 days ago, and 1 five
  // days ago. The remainder goes round the topics, with 50 taking the first and 49 the last.
  for (let number = 50; number > 0; number -= 1) {
    // Takes the answer out, so that it doesn't travel with the question into the request.
    const { answer, ...question } = topics[number % topics.length]!;
    // The number in the subject keeps the ids apart; without it, ten tickets would share each
    // topic's subject.
    const later = asked(
      number * 5,
      'ownerOfTwo',
      { ...question, subject: `${question.subject} (${number})` },
      { academy_id: academyId('deccan') },
    );
    // The newest tickets stop at different stages: 1 has no answer, 2 and 3 have one, and those
    // from 4 on are resolved as well, with the same text. Ticket 50 is answered 249 days ago and
    // resolved 248 days ago.
    if (number > 1) later(1, (ticket) => answerSupportCase(state, ticket, answer));
    if (number > 3) later(2, (ticket) => resolveSupportCase(state, ticket, answer));
  }
}
