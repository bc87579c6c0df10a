import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import { createTextStore } from './textStore';

export const { readText, writeText, deleteText } = createTextStore({
  read: (key) => getItemAsync(key),
  write: (key, text) => setItemAsync(key, text),
  delete: (key) => deleteItemAsync(key),
});
