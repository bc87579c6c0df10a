import { type Position } from '@/platform/location';

type Place = { latitude: number | null; longitude: number | null };

/** Where a branch or venue lies, if that is known. */
export const positionOf = (place: Place | null): Position | undefined =>
  place?.latitude == null || place.longitude == null
    ? undefined
    : { latitude: place.latitude, longitude: place.longitude };
