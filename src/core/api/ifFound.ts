import { ApiError } from './client';

/** What a request answers, or null where the backend has nothing of that id: it is gone, or somebody else's. */
export const ifFound = <Answer>(request: Promise<Answer>) =>
  request.catch((failure: unknown) => {
    if (failure instanceof ApiError && failure.status === 404) return null;
    throw failure;
  });
