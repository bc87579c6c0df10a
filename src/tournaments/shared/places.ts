/** What was given up counts as nothing. */
export const unlessCancelled = <Place extends { status: string }>(place: Place | null) =>
  place && place.status !== 'cancelled' ? place : undefined;
