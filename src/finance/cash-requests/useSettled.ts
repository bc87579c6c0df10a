import { useEffect, useState } from 'react';

/** How long it takes to see that something else stands under the finger, and to hold that back, in ms. */
const REACTION = 400;

/** Whether things have kept their places for so long that a press means what it hits. `places` tells one order from another. */
export function useSettled(places: string) {
  const [seen, see] = useState<string>();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // The phone may still have much to draw, and hands over presses when it has.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => see(places), REACTION);
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [places]);
  return seen === places;
}
