import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { pickFrom } from '@/core/device/showImagePickerError';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ProfilePhotoActionSheet } from '@/ui/overlay/ProfilePhotoActionSheet';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { colors, radius } from '@/ui/theme/theme';

type PhotoFieldProps = {
  'aria-label': string;
  /** Addresses, the first of which that loads is shown. */
  photos: (string | null | undefined)[];
  /** Whose photo it is. */
  profileName: string;
  isWorking?: boolean;
  /** Picks a photo and uses it. A failure is told by an alert, from which it may be called again. */
  onPick: (source: ImagePickerSource) => Promise<void>;
  onDelete: () => void;
  /** Stands in while there is no photo. */
  children: ReactNode;
  badge?: ReactNode;
};

/** The photo of a player. A press opens the sheet by which it is taken, chosen or deleted. */
export function PhotoField({
  photos,
  profileName,
  isWorking,
  onPick,
  onDelete,
  children,
  badge,
  ...label
}: PhotoFieldProps) {
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const { picture, skip } = useFirstThatLoads(photos.map(resolveMediaUrl));
  return (
    <>
      <DimmingPressable {...label} onPress={() => setIsSheetOpen(true)} style={styles.frame}>
        {picture ? <Picture source={picture} isPrivate onError={skip} style={styles.photo} /> : children}
        {badge}
      </DimmingPressable>
      <ProfilePhotoActionSheet
        visible={isSheetOpen}
        photoUri={picture}
        hasPhoto={photos.some(Boolean)}
        profileName={profileName}
        isWorking={isWorking}
        onClose={() => setIsSheetOpen(false)}
        onTakePhoto={() => void pickFrom('camera', onPick)}
        onChoosePhoto={() => void pickFrom('library', onPick)}
        onDeletePhoto={onDelete}
      />
    </>
  );
}

const SIZE = 112;

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.backgroundRaised,
  },
  photo: { ...StyleSheet.absoluteFill, borderRadius: radius.lg },
});
