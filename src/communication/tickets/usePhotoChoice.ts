import { useState } from 'react';

import { pickSupportImage } from '@/core/device/imagePicker';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { pickOrExplain } from '@/core/device/pickPhoto';
import { showAlert } from '@/platform/alertDialog';

import { type Photo } from './photos';

/** Asks where a photo comes from, and lets the user take or choose one. */
export function usePhotoChoice(question: { title: string; text: string }, onPick: (photo: Photo) => void) {
  const [isPicking, setIsPicking] = useState(false);
  const pick = async (source: ImagePickerSource) => {
    setIsPicking(true);
    const photo = await pickOrExplain(pickSupportImage, source, () => void pick(source));
    setIsPicking(false);
    if (photo) onPick(photo);
  };
  return {
    isPicking,
    ask: () =>
      showAlert(question.title, question.text, [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Choose Photo', onPress: () => void pick('library') },
        { text: 'Take Photo', onPress: () => void pick('camera') },
      ]),
  };
}
