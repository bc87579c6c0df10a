/** A stand-in for a profile photo; there are twelve. */
export const photo = (number: number) => `/media/people/${String(number).padStart(2, '0')}.jpg`;
