/**
 * Asks for something that can be done only once. When that fails, it is looked for: the answer may have got lost, now or
 * at an earlier try. Only what isn't found has failed.
 */
export const orFound = <Answer>(request: Promise<Answer>, find: () => Promise<Answer | null | undefined>) =>
  request.catch(async (failure: unknown) => {
    const found = await find().catch(() => undefined);
    if (!found) throw failure;
    return found;
  });
