import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Takes texts of any length. One that the phone can no longer decipher counts as none. */
export const readText = async (key: string) => (await getItemAsync(allowedKey(key))) ?? undefined;
export const writeText = (key: string, text: string) => setItemAsync(allowedKey(key), text);
export const deleteText = (key: string) => deleteItemAsync(allowedKey(key));

/** Ids come from elsewhere, and end up in keys, which may hold letters, digits, ".", "-" and "_". */
const allowedKey = (key: string) => key.replace(/[^\w.-]/g, (character) => `_${character.charCodeAt(0).toString(16)}_`);
