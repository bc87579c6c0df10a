/** Somebody has asked for another login since, or for none: whoever waits for this one hears no more of it. */
export class OvertakenError extends Error {
  override name = 'OvertakenError';
}
