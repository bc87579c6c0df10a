/** By the ending of its address, which a query may follow. */
export const isImageDocument = (url: string) => /\.(?:jpe?g|png|webp)(?:\?|$)/i.test(url);
