/** Where a finger is on the screen, and when, in ms. */
export type DragPoint = { pageY: number; timestamp: number };

/** In ms. */
const LAST_MOMENTS = 100;

/** How fast a finger moves down as it leaves, in points a second. The toolkit's own figure forgets that it had come to rest. */
export function dragSpeed(path: DragPoint[]) {
  const end = path.at(-1)!;
  const start = path.find(({ timestamp }) => end.timestamp - timestamp < LAST_MOMENTS)!;
  return (1000 * (end.pageY - start.pageY)) / (end.timestamp - start.timestamp || 1);
}
