/** Tells the id of a record from the placeholder that an address may carry in its place. */
export const isUuid = (text: string | null | undefined) =>
  /^[0-9a-f]{8}-[0-9a-f]{4}-[1-5][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/i.test(text ?? '');
