/*
 * Runs the app's ways of picking pictures against a simulated phone whose permissions and failures
 * can be chosen. `PhoneStates` changes the shared phone, and the next pick meets that state. Every
 * pick goes through `pick`, which turns a failure into an error with a way to try again. The
 * profile photo is kept on the device under the player's id and read back when the section mounts,
 * while pictures for upload are only measured.
 */
import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';

import { pickImageForUpload, pickSupportImage } from '@/core/device/imagePicker';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import {
  deletePlayerProfilePhoto,
  pickPlayerProfilePhoto,
  readPlayerProfilePhoto,
  savePlayerProfilePhoto,
} from '@/core/device/playerPhotos';
import { showImagePickerError } from '@/core/device/showImagePickerError';
import { type SimulatedPhone } from '@/platform/simulatedPhone';
import { Button } from '@/ui/button/Button';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { ProfilePhotoActionSheet } from '@/ui/overlay/ProfilePhotoActionSheet';

import { PhoneStates } from './PhoneStates';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

const player = { id: 'gallery', name: 'Asha Rao' };

/**
 * The two undefined fields are there on purpose: states are merged into the phone, and without
 * them a failure or pending image from the state chosen before would live on.
 */
const permissions = (answer: 'granted on request' | 'refused on request' | 'refused') =>
  ({ cameraPermission: answer, libraryPermission: answer, pendingImage: undefined, imageFailure: undefined }) as const;

/**
 * Where a state spreads `permissions`, its own fields must follow. "Some photos only" thus ends
 * with the camera "refused" and the library "limited".
 */
const phoneStates: Record<string, Partial<SimulatedPhone>> = {
  Allowed: permissions('granted on request'),
  Refused: permissions('refused on request'),
  'Refused for good': permissions('refused'),
  'Some photos only': { ...permissions('refused'), libraryPermission: 'limited' },
  'Another panel in the way': {
    ...permissions('granted on request'),
    imageFailure: new Error('Operation in progress'),
  },
  'Ended by the system with a photo taken': {
    ...permissions('granted on request'),
    pendingImage: { uri: Asset.fromModule(require('../../../assets/images/welcome-hero-tennis.webp')).uri },
  },
};

export function PhotoSection({ alert }: SectionProps) {
  const [photo, setPhoto] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => void readPlayerProfilePhoto(player.id).then(setPhoto), []);

  const pick = async (source: ImagePickerSource, change: () => Promise<void>) => {
    try {
      await change();
    } catch (failure) {
      // The retry repeats the same change from the same source, and is caught here again if it
      // fails once more.
      showImagePickerError(failure, source, () => void pick(source, change));
    }
  };
  const changePhoto = (source: ImagePickerSource) =>
    pick(source, async () => {
      const picked = await pickPlayerProfilePhoto(source);
      // Without a picked image the old photo stays. The state takes what saving returns, not the
      // picked file, so the avatar shows the stored copy; its `key` remounts it whenever that
      // value changes.
      if (picked) setPhoto(await savePlayerProfilePhoto(player.id, picked));
    });
  const deletePhoto = async () => {
    await deletePlayerProfilePhoto(player.id);
    setPhoto(undefined);
  };
  // Base64 spends 4 characters on 3 bytes, so length * 3 / 4 is the size in bytes and a further
  // 1,024 makes it KB: 400,000 characters give 293 KB. Without an image nothing is shown.
  const tell = (image?: { fileName: string; base64: string }) =>
    image && alert.show(`${image.fileName}, ${Math.round((image.base64.length * 3) / 4096)} KB`);

  return (
    <>
      <Sample name="The camera and the photos of the phone">
        <PhoneStates states={phoneStates} />
      </Sample>
      <Sample name="A player's photo on this device">
        <ProfileAvatar key={photo} name={player.name} profileImageUrl={photo} size={96} />
        <Button tone="ghost" onPress={() => setIsOpen(true)}>
          Change the photo
        </Button>
        <ProfilePhotoActionSheet
          visible={isOpen}
          hasPhoto={Boolean(photo)}
          photoUri={photo}
          profileName={player.name}
          onClose={() => setIsOpen(false)}
          onTakePhoto={() => changePhoto('camera')}
          onChoosePhoto={() => changePhoto('library')}
          onDeletePhoto={deletePhoto}
        />
      </Sample>
      <Sample name="Pictures for upload">
        <Button tone="ghost" onPress={() => pick('library', async () => tell(await pickImageForUpload()))}>
          A wide one
        </Button>
        <Button tone="ghost" onPress={() => pick('library', async () => tell(await pickSupportImage()))}>
          A whole one, for support
        </Button>
      </Sample>
    </>
  );
}
