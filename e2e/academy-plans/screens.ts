import { planId } from '@backend/seed/plans';
import { recordOf } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = (state) => {
  const { name } = recordOf(state.plans, planId('monsoon', 'Weekend 8'));
  return {
    owner: ['/plans', `/plans > Edit and preview ${name}`],
    coach: ['/plans', `/plans > Preview ${name}`],
  };
};
