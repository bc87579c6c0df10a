import { type DeviceAccessStatus } from '@/core/device/deviceAccess';
import { type ensureForegroundLocationAccess } from '@/core/device/locationAccess';
import { createStore } from '@/core/store';
import { within } from '@/core/within';
import { type Address, type Position } from '@/platform/location';

import { haversineDistanceKm } from './homeAcademies';

export type LocationNoticeKind = Exclude<DeviceAccessStatus, 'ready'> | 'retry';

export type PlayerLocation = {
  /** A search runs and has found nothing yet. */
  isLocating: boolean;
  coordinates?: Position;
  /** Where that is, in words. */
  place: string;
  notice?: LocationNoticeKind;
  /** The phone has said whether it may be located. */
  isAccessKnown: boolean;
};

type LocationSources = {
  ensureAccess: typeof ensureForegroundLocationAccess;
  lastPosition: (wanted: { maxAge: number; accuracy: number }) => Promise<Position | undefined>;
  currentPosition: () => Promise<Position>;
  findAddresses: (position: Position) => Promise<Address[]>;
};

/** In ms. */
const PATIENCE = { position: 8000, address: 4000 };
const RECENT = { maxAge: 300_000, accuracy: 500 };
/** In km. Two positions of a phone that lies still differ by less, and no card would show the difference. */
const STEP = 0.05;

/** Finds out where the player is, as often as it is asked to. */
export function createPlayerLocation({ ensureAccess, lastPosition, currentPosition, findAddresses }: LocationSources) {
  const { getState, subscribe, change } = createStore<PlayerLocation>({
    isLocating: true,
    place: '',
    isAccessKnown: false,
  });
  let isRunning = false;
  /** Counts the searches, and the positions that came of them. */
  let search = 0;
  let find = 0;

  const giveUp = (notice: LocationNoticeKind) => change({ coordinates: undefined, place: '', notice });

  /** A position may come late, but never after one of a newer search. */
  async function accept(position: Position, itsSearch: number) {
    if (itsSearch !== search) return;
    const { coordinates } = getState();
    const hasMoved = !coordinates || haversineDistanceKm(coordinates, position) > STEP;
    // The very value of before for a player who hasn't moved, so that nothing is asked for again or drawn anew.
    change({ coordinates: hasMoved ? position : coordinates, notice: undefined });
    const itsFind = (find += 1);
    const addresses = await within(PATIENCE.address, findAddresses(position)).catch(() => undefined);
    if (addresses && itsSearch === search && itsFind === find) change({ place: formatPlayerLocation(addresses[0]) });
  }

  async function locate(itsSearch: number, mayAsk: boolean) {
    const access = await ensureAccess({ requestPermission: mayAsk, requestServices: mayAsk });
    change({ isAccessKnown: true });
    if (access !== 'ready') {
      giveUp(access);
      return;
    }
    const last = await lastPosition(RECENT).catch(() => undefined);
    if (last) {
      void accept(last, itsSearch);
      change({ isLocating: false });
    }
    const fix = currentPosition().then((position) => void accept(position, itsSearch));
    await within(PATIENCE.position, fix);
  }

  async function run(mayAsk: boolean) {
    isRunning = true;
    search += 1;
    change({ isLocating: true });
    await locate(search, mayAsk).catch(() => {
      change({ isAccessKnown: true });
      if (!getState().coordinates) giveUp('retry');
    });
    isRunning = false;
    change({ isLocating: false });
  }

  /** The first visit is served by a search from before it. */
  let isAhead = false;

  return {
    getState,
    subscribe,

    /** Searches ahead of the first visit, but only where the phone permits it already: nobody is asked for anything. */
    prepare: async () => {
      const access = await ensureAccess({}).catch(() => undefined);
      if (access !== 'ready' || search > 0) return;
      isAhead = true;
      await run(false);
    },

    /** Does nothing while a search runs. With `mayAsk` the phone asks its user for what is missing. */
    locate: async (mayAsk: boolean) => {
      const isFound = isAhead && getState().coordinates;
      isAhead = false;
      if (!isRunning && !isFound) await run(mayAsk);
    },
  };
}

/** "Baner, Pune" */
export function formatPlayerLocation(address?: Pick<Address, 'district' | 'city' | 'region'>) {
  const parts = [address?.district, address?.city, address?.region].filter((part) => part?.trim());
  return [...new Set(parts)].slice(0, 2).join(', ');
}
