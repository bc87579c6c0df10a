import { useState } from 'react';

import { type SupportCase } from '@/core/api/records/support';
import { useAction } from '@/core/data/useAction';
import { countText } from '@/core/format';

import { type ChangePhotos, MOST_PHOTOS, type Photo } from './photos';
import { type SentMessage, sendPhotos } from './sendPhotos';

type Waiting = SentMessage & {
  photos: Photo[];
  /** How many more the message takes. */
  room: number;
  hasFailed: boolean;
};

type PhotoSendingOptions = {
  accessToken: string;
  /** What has succeeded already: "Your reply was sent". */
  success: string;
  onArrival?: (ticket: SupportCase) => void;
  /** All have arrived, and the user still sees this screen. */
  onDone?: (message: SentMessage) => void;
};

/** Photos follow the message that they belong to. Those that fail wait here for another try. */
export function usePhotoSending({ accessToken, success, onArrival, onDone }: PhotoSendingOptions) {
  const [waiting, setWaiting] = useState<Waiting>();

  const { run, isRunning, error, say } = useAction(
    async (started: Waiting) => {
      setWaiting(started);
      const { photos, hasFailed } = started;
      const { failed, reason } = await sendPhotos(started, photos, accessToken, onArrival);
      const room = started.room - (photos.length - failed.length);
      setWaiting({ ...started, photos: failed, room, hasFailed: failed.length > 0 });
      const images = countText(failed.length, 'image');
      const complaint = hasFailed
        ? `${images} still could not be uploaded. ${reason}`
        : `${success}, but ${images} could not be uploaded. ${reason}`;
      return { message: started, complaint: failed.length > 0 ? complaint : undefined };
    },
    {
      failure: '',
      onDone: ({ message, complaint }) => (complaint ? say(complaint) : onDone?.(message)),
      newsAfterLeaving: ({ complaint }) => complaint,
    },
  );

  const change: ChangePhotos = (edit) => {
    setWaiting((current) => current && { ...current, photos: edit(current.photos) });
    if (waiting && edit(waiting.photos).length === 0) say();
  };

  return {
    photos: waiting?.photos ?? [],
    room: waiting?.room ?? MOST_PHOTOS,
    /** Some have failed, and wait for the user. */
    isStuck: Boolean(waiting?.hasFailed && waiting.photos.length > 0),
    change,
    isRunning,
    error,
    send: (message: SentMessage, photos: Photo[]) => {
      const started = { ...message, photos, room: MOST_PHOTOS, hasFailed: false };
      // Others may still be added.
      if (photos.length === 0) setWaiting(started);
      else void run(started);
    },
    retry: () => {
      if (waiting && waiting.photos.length > 0) void run(waiting);
    },
  };
}
