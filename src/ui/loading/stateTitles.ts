export type SkeletonVariant = 'list' | 'dashboard' | 'profile' | 'form' | 'detail' | 'cards';

const plain = (title: string) => title.trim().toLowerCase();

export const isLoadingState = (title: string) => plain(title).startsWith('loading ');

export const isNoDataState = (title: string) => /^(no|nothing) |not found/.test(plain(title));

/** The first that matches decides. */
const variants: [RegExp, SkeletonVariant][] = [
  [/dashboard|payments/, 'dashboard'],
  [/^loading profile$/, 'profile'],
  [/form|batch(?!es)|certificate|experience|payout account/, 'form'],
  [/tournaments|academies|plans|batches/, 'cards'],
  [/staff|players|profiles|reviews|requests|sessions|history|announcements|updates/, 'list'],
];

export function getLoadingSkeletonVariant(title: string): SkeletonVariant {
  return variants.find(([words]) => words.test(plain(title)))?.[1] ?? 'detail';
}
