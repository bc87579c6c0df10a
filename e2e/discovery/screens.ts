import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = ({ academies, batches }) => {
  const [academy, ofManySports] = academies.map(({ id }) => id);
  const batch = batches.find(({ academy_id }) => academy_id === academy)!.id;
  const open = [
    `/academy/${academy}`,
    `/academy/${ofManySports}`,
    `/academy/${academy}/batches`,
    `/academy/${academy}/batch/${batch}`,
    `/academy-reviews?academyId=${academy}`,
  ];
  return {
    // The last is a link that somebody has made up.
    visitor: [...open, '/academy/%F0%9F%A6%84'],
    guardian: [
      '/home',
      '/search',
      ...open,
      `/academy/${academy} > Open academy actions`,
      `/academy/${academy} > Open academy actions > Rate academy`,
    ],
  };
};
