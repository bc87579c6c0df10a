/** Fails when the time, in ms, is over; what was waited for goes on. */
export const within = <Answer>(time: number, answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('It took too long.')), time);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
