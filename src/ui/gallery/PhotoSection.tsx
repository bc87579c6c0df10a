import { useEffect, useState } from 'react';

import { pickImageForUpload } from '@/core/device/imagePicker';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import {
  deletePlayerProfilePhoto,
  pickPlayerProfilePhoto,
  readPlayerProfilePhoto,
  savePlayerProfilePhoto,
} from '@/core/device/playerPhotos';
import { showImagePickerError } from '@/core/device/showImagePickerError';
import { Button } from '@/ui/Button';
import { ProfileAvatar } from '@/ui/ProfileAvatar';
import { ProfilePhotoActionSheet } from '@/ui/ProfilePhotoActionSheet';

import { Sample } from './Sample';
import { type SectionProps } from './sections';

const player = 'gallery';

export function PhotoSection({ alert }: SectionProps) {
  const [photo, setPhoto] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => void readPlayerProfilePhoto(player).then(setPhoto), []);

  const take = async (source: ImagePickerSource) => {
    try {
      const picked = await pickPlayerProfilePhoto(source);
      if (picked) setPhoto(await savePlayerProfilePhoto(player, picked));
    } catch (failure) {
      showImagePickerError(failure, source, () => void take(source));
    }
  };
  const remove = async () => {
    await deletePlayerProfilePhoto(player);
    setPhoto(undefined);
  };
  const pickBanner = async () => {
    try {
      const banner = await pickImageForUpload();
      if (banner) alert.show(`${banner.fileName}, ${Math.round((banner.base64.length * 3) / 4096)} KB`);
    } catch (failure) {
      showImagePickerError(failure, 'library', pickBanner);
    }
  };

  return (
    <Sample name="Taken or chosen, cropped, kept on this device, replaced, deleted">
      <ProfileAvatar name="Asha Rao" size={96} profileImageUrl={photo} />
      <Button tone="ghost" onPress={() => setIsOpen(true)}>
        Change the photo
      </Button>
      <Button tone="ghost" onPress={pickBanner}>
        A wide picture for upload
      </Button>
      <ProfilePhotoActionSheet
        visible={isOpen}
        hasPhoto={Boolean(photo)}
        photoUri={photo}
        profileName="Asha Rao"
        onClose={() => setIsOpen(false)}
        onTakePhoto={() => take('camera')}
        onChoosePhoto={() => take('library')}
        onDeletePhoto={remove}
      />
    </Sample>
  );
}
