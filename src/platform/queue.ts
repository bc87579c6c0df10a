/**
 * Answers a function that runs operations one after another, in the order of the calls. Each caller gets the outcome of
 * its own operation; a failure holds up none of those that wait.
 */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Answer>(operation: () => Promise<Answer>) => {
    const answer = last.then(operation);
    last = answer.catch(() => undefined);
    return answer;
  };
}
