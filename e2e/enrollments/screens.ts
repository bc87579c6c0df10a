import { planId } from '@backend/seed/plans';
import { playerId } from '@backend/seed/players';
import { recordOf } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = (state) => {
  const { full_name } = recordOf(state.players, playerId('Aarav Iyer'));
  const plan = recordOf(state.plans, planId('monsoon', 'Evening 12')).name;
  const history = `/players > View ${full_name}'s academy history`;
  const imran = recordOf(state.players, playerId('Imran Shaikh')).full_name;
  const attendance = `${history} > View attendance for ${plan}`;
  const adjustment = '/partner-validity-adjustment';
  return {
    coach: ['/players', '/players > Minors', history, `/players > View ${imran}'s academy history > Tournaments`],
    admin: [
      history,
      attendance,
      `${attendance} > Adjust validity for ${full_name}`,
      `/plans > View players currently enrolled in ${plan}`,
      adjustment,
      `${adjustment} > Review adjustment`,
      `${adjustment} > Rain closure > Review adjustment`,
    ],
  };
};
