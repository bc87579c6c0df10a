/**
 * Keeps texts in `localStorage` under unchanged keys; missing ones read as undefined.
 */
export const readText = async (key: string) => localStorage.getItem(key) ?? undefined;
export const writeText = async (key: string, text: string) => localStorage.setItem(key, text);
export const deleteText = async (key: string) => localStorage.removeItem(key);
