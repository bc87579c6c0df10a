/** The largest frame of the given shape in the middle of a picture; without a shape, all of it. */
export function cropFrame(width: number, height: number, [x, y]: [number, number] = [width, height]) {
  const scale = Math.min(width / x, height / y);
  const frame = { width: Math.round(x * scale), height: Math.round(y * scale) };
  return { ...frame, left: Math.floor((width - frame.width) / 2), top: Math.floor((height - frame.height) / 2) };
}
