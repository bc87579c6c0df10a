/** A phone shows no address. */
export const keepAddress = () => {};
