import { type SupportImageDraft } from '@/core/device/imagePicker';

/** A photo for the support, until it is sent. */
export type Photo = SupportImageDraft & {
  /** It was sent, but the answer got lost. */
  mayHaveArrived?: boolean;
};

/** Changes the photos that are held, whichever these are by then. */
export type ChangePhotos = (change: (held: Photo[]) => Photo[]) => void;

/** For a message. */
export const MOST_PHOTOS = 3;

/** No two photos of a message have the same name, which tells them apart here and in the ticket. */
export const adding =
  (photo: Photo, most = MOST_PHOTOS) =>
  (held: Photo[]) => {
    const isTaken = (name: string) => held.some(({ fileName }) => fileName === name);
    let fileName = photo.fileName;
    for (let number = 2; isTaken(fileName); number += 1) fileName = photo.fileName.replace(/\.jpg$/, `-${number}.jpg`);
    return [...held, { ...photo, fileName }].slice(0, most);
  };

export const removing = (photo: Photo) => (held: Photo[]) => held.filter(({ id }) => id !== photo.id);
