/** Of the button that opens it, in the window. */
export type Anchor = { x: number; y: number; width: number; height: number };

/** What covers the window at its top, and at its bottom. */
export type Covered = { topInset: number; bottomObstructionHeight: number };

/** What a row is high, at least. */
export const ROW = 48;
const HIGHEST = 320;
/** Between the list and its button, and between the list and the ends of the screen. */
const GAP = 6;
const MARGIN = 12;

/** Below the button, unless the list lacks room there and has more of it above. */
export function placeMenu(
  { y, height }: Anchor,
  rows: number,
  { windowHeight, topInset, bottomObstructionHeight }: Covered & { windowHeight: number },
) {
  const wanted = Math.min(rows * ROW + 2, HIGHEST);
  const below = Math.max(0, windowHeight - bottomObstructionHeight - MARGIN - (y + height + GAP));
  const above = Math.max(0, y - GAP - (topInset + MARGIN));
  const opensUp = below < wanted && above > below;
  const maxHeight = Math.min(wanted, opensUp ? above : below);
  return { maxHeight, top: opensUp ? y - GAP - maxHeight : y + height + GAP };
}
