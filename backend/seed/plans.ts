/*
 * Puts the plans that academies sell into the state at once, without an event in the past. The
 * table gives each academy its plans and one list of benefits, and seedPlans makes a record of
 * each row. The ids come from academy and name alone, through planId, so a plan's id can be worked
 * out without looking into the state.
 */
import { type SportId } from '@/core/api/records/academy';
import { type PlanTier } from '@/core/api/records/plan';
import { type State } from '@backend/state';

import { academyId, type AcademyKey } from './academies';
import { seedId } from './seedId';

/**
 * Sessions, days and rupees are all plain numbers, so the compiler won't notice two of them in the
 * wrong order.
 */
type Offer = [
  name: string,
  sport: SportId,
  tier: PlanTier | null,
  sessions: number,
  days: number,
  rupees: number,
  standing?: 'archived',
];

/** Blue Lane sells nothing yet, and Hoopyard has neither plans nor batches. */
const offers: [AcademyKey, Offer[], string[]][] = [
  [
    'monsoon',
    [
      ['Weekend 8', 'football', 'standard', 8, 45, 2400],
      ['Evening 12', 'football', 'pro', 12, 40, 3600],
      ['Match Fit 24', 'football', 'elite', 24, 90, 6500],
      ['Pre-season 10', 'football', 'custom', 10, 30, 2000, 'archived'],
    ],
    ['Two coaches on the pitch', 'A match every Sunday', 'Lost sessions are made up'],
  ],
  [
    'deccan',
    [
      ['Football Month', 'football', 'monthly', 12, 30, 2800],
      ['Nets and Matches', 'cricket', 'pro', 16, 60, 5200],
      ['Cricket for Beginners: Batting, Bowling and Fielding from the Start', 'cricket', 'standard', 8, 45, 2600],
      ['Track Basics', 'athletics', 'standard', 10, 45, 1999.5],
    ],
    ['Own ground', 'Equipment to borrow'],
  ],
  [
    'nightShuttle',
    [
      ['Late Smash 10', 'badminton', 'pro', 10, 30, 3000],
      ['Doubles 8', 'badminton', null, 8, 30, 2200],
      ['Spin School', 'table-tennis', 'standard', 12, 60, 2700],
    ],
    ['Shuttles included'],
  ],
  ['sillyPoint', [['Sunday Maidan', 'cricket', 'standard', 6, 60, 1800]], []],
  ['redClay', [['First Serve 6', 'tennis', 'standard', 6, 45, 4200]], ['Rackets for the first month']],
  ['sandline', [['Low Tide 8', 'volleyball', 'custom', 8, 30, 1600]], ['Sunscreen at the net']],
];

/**
 * A name may occur once per academy, since a second plan of that name would get the same id. Two
 * academies may use the same name.
 */
export const planId = (academy: AcademyKey, name: string) => seedId(`plan ${academy} ${name}`);

export function seedPlans(state: State) {
  for (const [academy, plans, benefits] of offers) {
    for (const [name, sport_type, plan_tier, session_count, validity_days, rupees, standing] of plans) {
      // The price goes from rupees to hundredths: 1999.5 becomes 199950. A row without a standing
      // is active. The plans of one academy share a single benefits array, so a change made in
      // place for one shows in the others.
      state.plans.push({
        id: planId(academy, name),
        academy_id: academyId(academy),
        name,
        sport_type,
        plan_tier,
        session_count,
        validity_days,
        price_minor: rupees * 100,
        currency_code: 'INR',
        benefits,
        is_active: standing !== 'archived',
      });
    }
  }
}
