/*
 * Reads the file, records it in `phone.sharedFiles` and downloads it, or answers false if the
 * simulated user dismisses sharing.
 */
import { readFile } from './browserFiles';
import { phone } from './simulatedPhone';

/** The file becomes a download. */
export async function shareFile(address: string, title: string) {
  // If reading fails, nothing is recorded.
  const file = await readFile(address);
  phone.sharedFiles.push({ address, title });
  if (phone.dismissesSharing) return false;
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = address.split('/').at(-1)! + (file.type === 'text/html' ? '.html' : '');
  link.click();
  return true;
}
