/** The user has asked for something else since, as for another login: whoever waits for this hears no more of it. */
export class OvertakenError extends Error {
  override name = 'OvertakenError';
}
