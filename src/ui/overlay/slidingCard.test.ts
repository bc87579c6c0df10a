/*
 * Drives a sliding card on virtual time from its entrance until it is gone. showCard starts the
 * card, notes each departure in a list, and gives a touch function that feeds made-up events to
 * the responder handlers. The clock has to be virtual before showCard runs, because the card
 * starts its timer and its first slide at once.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { type GestureResponderEvent } from 'react-native';

import { useVirtualTime } from '@/core/testing/virtualTime';

import { createSlidingCard } from './slidingCard';

/** A card that is shown for 2600 ms, and a finger on it. */
function showCard() {
  // Animated draws its frames through these; tied to setTimeout, they advance with the virtual
  // clock.
  Object.assign(globalThis, {
    requestAnimationFrame: (draw: () => void) => setTimeout(draw, 10),
    cancelAnimationFrame: clearTimeout,
  });
  const card = createSlidingCard();
  const left: number[] = [];
  const hide = card.show(2600, () => left.push(Date.now()));

  let previousPageY = 0;
  const touch = (step: 'onResponderGrant' | 'onResponderMove' | 'onResponderRelease', pageY: number) => {
    const timestamp = Date.now();
    // PanResponder adds up the distance from the steps between previous and current place, while
    // the speed is worked out from nativeEvent.
    const track = { touchActive: true, currentPageX: 0, currentPageY: pageY, currentTimeStamp: timestamp };
    const touchHistory = {
      touchBank: [{ ...track, previousPageX: 0, previousPageY }],
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: timestamp,
    };
    previousPageY = pageY;
    card.gestures[step]?.({ nativeEvent: { pageY, timestamp }, touchHistory } as unknown as GestureResponderEvent);
  };
  return { left, hide, touch };
}

test('a card leaves after its time', async (context) => {
  const time = useVirtualTime(context);
  const { left } = showCard();
  await time.pass(2600);
  assert.equal(left.length, 0);
  await time.pass(10_000);
  assert.equal(left.length, 1);
});

test('a card that the screen takes away while it leaves never says a word', async (context) => {
  const time = useVirtualTime(context);
  const { left, hide } = showCard();
  // The slide out begins at 2600 ms and takes 180, so the card is still on its way here.
  await time.pass(2700);
  hide();
  await time.pass(10_000);
  assert.equal(left.length, 0);
});

/**
 * The flick covers 9 points in 20 ms, which is -450 points a second and past the limit of -350.
 * After 300 ms of rest only the release itself is recent enough to count, and the speed is 0.
 */
const swipes: { name: string; places: number[]; pace: number; rest?: number; leaves: boolean }[] = [
  { name: '15 points up', places: [-8, -15], pace: 200, leaves: true },
  { name: 'up by 10 points, slowly', places: [-5, -10], pace: 200, leaves: false },
  { name: 'a flick', places: [-4, -9], pace: 10, leaves: true },
  { name: 'a flick that comes to rest', places: [-4, -9], pace: 10, rest: 300, leaves: false },
  { name: 'up and back', places: [-40, -5], pace: 200, leaves: false },
  { name: 'down', places: [40], pace: 10, leaves: false },
  { name: 'a tap', places: [], pace: 0, leaves: false },
];

for (const { name, places, pace, rest = 0, leaves } of swipes) {
  test(`${name}: the card ${leaves ? 'leaves' : 'stays until its time is over'}`, async (context) => {
    const time = useVirtualTime(context);
    const { left, touch } = showCard();
    await time.pass(400);
    touch('onResponderGrant', 0);
    for (const place of places) {
      await time.pass(pace);
      touch('onResponderMove', place);
    }
    await time.pass(rest);
    touch('onResponderRelease', places.at(-1) ?? 0);

    // Longer than the 180 ms of the slide out, but well before the card's own time is over.
    await time.pass(500);
    assert.equal(left.length, leaves ? 1 : 0);
    await time.pass(10_000);
    assert.equal(left.length, 1);
  });
}
