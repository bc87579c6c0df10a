/*
 * Decides whether a tournament form may be saved as a draft or published, and answers with one
 * complaint at a time. setupComplaint walks an ordered table of checks and stops at the first one
 * that isn't met; a draft skips those marked toPublish. For another target the days come last,
 * through validateTournamentDates, which holds them against today and against the days announced
 * before. Fee and capacity are still text here and are read with the helpers of tournamentForm, so
 * a check and the sent details agree on the number.
 */
import { type TournamentDetails, type TournamentType } from '@/core/api/records/tournament';
import { parseIsoDate, todayIso } from '@/core/calendar';
import { normalizeIndianMobile } from '@/core/domain/contacts';

import { divisionOf } from './gameFormats';
import { feeMinor, numberIn, type TournamentFields } from './tournamentForm';

export type Section = 'basics' | 'eligibility' | 'registration' | 'venue';

/** What is known beside the form. */
type Known = {
  type: TournamentType | undefined;
  hasCover: boolean;
  /** The days that players know already. */
  announced?: Dates;
};

type Check = {
  isMet: (form: TournamentFields, known: Known) => boolean;
  message: string;
  /** Where the field is, which opens then. */
  section?: Section;
  /** A draft may do without. */
  toPublish?: boolean;
};

const isFilled = (text: string) => text.trim() !== '';

/** In the order in which an organiser hears of them. */
const checks: Check[] = [
  {
    toPublish: true,
    section: 'basics',
    isMet: (_, { hasCover }) => hasCover,
    message: 'Add a cover image before publishing. You can still save this tournament as a draft.',
  },
  {
    section: 'basics',
    isMet: ({ name }) => isFilled(name),
    message: 'Add a name so you can identify this draft later.',
  },
  {
    isMet: (_, { type }) => type !== undefined,
    message: 'Wait for the sport and tournament formats to load, then try again.',
  },
  {
    // A blank fee counts as 0 here, so a draft passes; a later check asks for it before
    // publishing. The sign is tested on the entered number, since "-0.001" rounds to -0 paise,
    // which is a safe integer and not below 0.
    isMet: ({ fee }) => Number.isSafeInteger(feeMinor(fee)) && !(numberIn(fee) < 0),
    message: 'Enter 0 for a free tournament or a valid fee amount.',
  },
  {
    // "16.0" reads as 16 and passes; "2.5" and "1" don't.
    isMet: ({ capacity }) =>
      !isFilled(capacity) || (Number.isSafeInteger(numberIn(capacity)) && numberIn(capacity) >= 2),
    message: 'Maximum entries must be a whole number of 2 or more, or left blank in a draft.',
  },
  {
    toPublish: true,
    section: 'venue',
    isMet: ({ venue, address }) => isFilled(venue) && isFilled(address),
    message: 'Add the venue name and full address before publishing.',
  },
  {
    toPublish: true,
    section: 'venue',
    isMet: ({ phone }) => isFilled(phone),
    message: 'Add a phone number before publishing so players can contact the organizer.',
  },
  {
    toPublish: true,
    section: 'venue',
    isMet: ({ phone }) => normalizeIndianMobile(phone) !== undefined,
    message: 'Enter a valid Indian mobile number before publishing.',
  },
  {
    toPublish: true,
    section: 'eligibility',
    // A format with a single division has it chosen already; one with several gives '' until one
    // of them is picked.
    isMet: ({ division }, { type }) => divisionOf(type, division) !== '',
    message: 'Choose the division players will register under.',
  },
  {
    toPublish: true,
    section: 'registration',
    isMet: ({ capacity }) => isFilled(capacity),
    message: 'Set the maximum number of entries before publishing.',
  },
  {
    toPublish: true,
    section: 'registration',
    isMet: ({ fee }) => isFilled(fee),
    message: 'Enter 0 for a free tournament or add the entry fee before publishing.',
  },
];

/** The first thing that keeps a tournament from being saved, or from being published. */
export function setupComplaint(
  form: TournamentFields,
  known: Known,
  target: TournamentDetails['status'],
): Pick<Check, 'message' | 'section'> | undefined {
  const isDraft = target === 'draft';
  const unmet = checks.find(({ toPublish, isMet }) => !(isDraft && toPublish) && !isMet(form, known));
  // A draft is done here, so its days may be blank or past.
  if (unmet || isDraft) return unmet;
  const message = validateTournamentDates(form, known.announced);
  return message === undefined ? undefined : { section: 'registration', message };
}

type Dates = Pick<TournamentFields, 'opensOn' | 'closesOn' | 'startsOn' | 'endsOn'>;

/**
 * The first complaint about the days. Each may be the same as the one before it. Those that players know already hold,
 * unless they are changed.
 */
export function validateTournamentDates(dates: Dates, announced?: Dates) {
  const { opensOn, closesOn, startsOn, endsOn } = dates;
  const today = todayIso();
  // Without announced days each day counts as new, as a text never equals undefined.
  const isNew = (...days: (keyof Dates)[]) => days.some((day) => dates[day] !== announced?.[day]);
  // This has to come first: the comparisons below are made on text, which follows the calendar as
  // long as the days are written YYYY-MM-DD.
  if (![opensOn, closesOn, startsOn, endsOn].every(parseIsoDate)) return 'Enter valid dates in DD / MM / YYYY format.';
  if (isNew('opensOn') && opensOn < today) return 'Registration open date can be today or any future date.';
  if ((['closesOn', 'startsOn', 'endsOn'] as const).some((day) => isNew(day) && dates[day] <= today)) {
    return 'Please select a future date for the remaining tournament dates.';
  }
  // Changing either day of a pair puts the pair to the test: with an announced deadline of
  // 2026-01-20, moving the opening to 2026-01-31 is refused here, though the deadline is
  // untouched.
  if (closesOn < opensOn && isNew('opensOn', 'closesOn')) {
    return 'Registration deadline must be after the registration open date.';
  }
  if (startsOn < closesOn && isNew('closesOn', 'startsOn')) {
    return 'Tournament start date must be after the registration deadline.';
  }
  if (endsOn < startsOn && isNew('startsOn', 'endsOn')) {
    return 'Tournament end date must be after the tournament start date.';
  }
  return undefined;
}
