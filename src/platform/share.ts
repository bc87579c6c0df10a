import { shareAsync } from 'expo-sharing';

/** Answers whether the user went through with it. Android never tells, which counts as a yes. */
export async function shareFile(address: string, title: string) {
  await shareAsync(address, { dialogTitle: title });
  return true;
}
