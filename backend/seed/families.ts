/*
 * Builds forty families, each of a parent and three children, by arithmetic alone, so that the
 * names are the same on each run. The list exists once the module has loaded, which lets the sales
 * table use `children` before seedFamilies adds the logins and players.
 */
import { type State } from '@backend/state';

import { addLogin } from './logins';
import { addPlayer } from './players';

const surnames = `
  Apte Bhosale Chavan Dalal Engineer Fadnis Gokhale Havaldar Inamdar Jagtap
  Kelkar Limaye Mhatre Nadkarni Oak Phadke Rane Sathe Tambe Upasani
  Vartak Wagle Yadav Zaveri Ansari Bakshi Contractor Dighe Eapen Furtado
  Ghosh Hegde Irani Jacob Kazi Lobo Mistry Naidu Oberoi Pinto`
  .trim()
  .split(/\s+/);
const parents = ['Asha', 'Nitin', 'Rekha', 'Suresh', 'Mala', 'Hemant', 'Usha', 'Deepak', 'Leela', 'Ravi'];
const girls = ['Anvi', 'Diya', 'Ira', 'Kiara', 'Mira', 'Navya', 'Pihu', 'Rhea', 'Saanvi', 'Tara', 'Vanya'];
const boys = ['Advait', 'Dev', 'Ishaan', 'Kian', 'Neil', 'Om', 'Parth', 'Reyansh', 'Shaurya', 'Ved', 'Yug'];

type Child = { full_name: string; gender: 'female' | 'male' };

/** Three children each: enough for full teams, and for lists with pages. */
const families = surnames.map((surname, index) => ({
  parent: `${parents[index % parents.length]} ${surname}`,
  children: [girls, boys, index % 2 === 0 ? girls : boys].map((names, child): Child => {
    // Siblings are 4 places apart in lists of 11, so no two share a name: family 0 gets girls[0],
    // boys[4] and girls[8], which are Anvi, Neil and Saanvi.
    const name = names[(index * 3 + child * 4) % names.length];
    return { full_name: `${name} ${surname}`, gender: names === girls ? 'female' : 'male' };
  }),
}));

export const children = families.flatMap((family) => family.children.map(({ full_name }) => full_name));

export function seedFamilies(state: State) {
  const thisYear = Number(state.clock.date().slice(0, 4));
  for (const [index, { parent, children: siblings }] of families.entries()) {
    const { id } = addLogin(state, { full_name: parent, primary_role: 'guardian' });
    for (const [child, { full_name, gender }] of siblings.entries()) {
      // Months stay within 01 to 09 and days within 10 to 19, so the date is valid for any index:
      // in family 12, child 1 is born on 12 April, eleven years before this year.
      const birthday = `${thisYear - 8 - child * 3}-0${1 + (index % 9)}-1${index % 10}`;
      addPlayer(state, full_name, gender, birthday, { guardian_ids: [id] });
    }
  }
}
