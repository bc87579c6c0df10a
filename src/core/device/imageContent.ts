import { readAsBase64 } from '@/platform/files';

/** The content of an image file as base64 text, without the notes that a camera adds. */
export const readImageContent = async (uri: string) => btoa(withoutNotes(atob(await readAsBase64(uri))));

const SCAN = 0xda;
const NOTES = 0xe1;

/**
 * A JPEG begins with segments, among them one that may tell where and when the photo was taken. That is nobody's business
 * but the family's. Any other file stays as it is.
 */
function withoutNotes(file: string) {
  let kept = file.slice(0, 2);
  let start = 2;
  while (start + 4 <= file.length && file.charCodeAt(start) === 0xff && file.charCodeAt(start + 1) !== SCAN) {
    const end = start + 2 + file.charCodeAt(start + 2) * 256 + file.charCodeAt(start + 3);
    if (file.charCodeAt(start + 1) !== NOTES) kept += file.slice(start, end);
    start = end;
  }
  return kept + file.slice(start);
}
