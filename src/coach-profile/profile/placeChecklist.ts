/** Of the button that opens it, in the window. */
export type Anchor = { x: number; y: number; width: number; height: number };

export type Surroundings = {
  windowHeight: number;
  /** What covers the window at its top, and at its bottom. */
  topInset: number;
  bottomObstructionHeight: number;
};

export const ROW = 48;
const HIGHEST = 320;
/** Between the list and its button, and between the list and the ends of the screen. */
const GAP = 6;
const MARGIN = 12;

/** Below the button, unless the list lacks room there and has more of it above. */
export function placeChecklist(
  { y, height }: Anchor,
  options: number,
  { windowHeight, topInset, bottomObstructionHeight }: Surroundings,
) {
  const wanted = Math.min(options * ROW + 2, HIGHEST);
  const below = Math.max(0, windowHeight - bottomObstructionHeight - MARGIN - (y + height + GAP));
  const above = Math.max(0, y - GAP - (topInset + MARGIN));
  const opensUp = below < wanted && above > below;
  const maxHeight = Math.min(wanted, opensUp ? above : below);
  return { maxHeight, top: opensUp ? y - GAP - maxHeight : y + height + GAP };
}
