/** What a greeting calls someone. */
export const getFirstName = (name: string) => name.trim().split(/\s+/)[0] || 'Player';
