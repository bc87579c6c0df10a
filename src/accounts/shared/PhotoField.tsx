/*
 * Shows a photo in a square frame that opens a sheet for replacing or deleting it. The component
 * changes no photo itself: a picked image goes to `onPick` and a deletion to `onDelete`, and the
 * result comes back through `photos`. Its own state is whether the sheet is open and which address
 * is being shown.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { type ImagePickerSource } from '@/core/device/imagePickerErrors';
import { pickOrExplain } from '@/core/device/pickPhoto';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ProfilePhotoActionSheet } from '@/ui/overlay/ProfilePhotoActionSheet';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, radius } from '@/ui/theme/theme';

/**
 * `Image` is whatever `pick` yields, and `onPick` takes the same type, so the caller decides what
 * a picked photo is.
 */
type PhotoFieldProps<Image> = {
  'aria-label': string;
  /** Addresses, the first of which that loads is shown. */
  photos: (string | null | undefined)[];
  /** Whose photo it is. */
  profileName: string;
  /** Tells that the photo can be changed. */
  badge?: IconName;
  /** The photo is being changed or deleted. */
  isWorking?: boolean;
  /**
   * Stops the press and dims the badge. `isWorking` is separate: it puts a spinner in the badge
   * and is passed on to the sheet.
   */
  disabled?: boolean;
  /**
   * The side of the square frame, 112 if left out. The badge keeps its own size.
   */
  size?: number;
  /**
   * Undefined means that nothing was picked, and `onPick` is then not called.
   */
  pick: (source: ImagePickerSource) => Promise<Image | undefined>;
  onPick: (image: Image) => void;
  onDelete: () => void;
  /** Stands in while there is no photo. */
  children: ReactNode;
};

/** The photo of a player. A press opens the sheet by which it is taken, chosen or deleted. */
export function PhotoField<Image>({
  photos,
  profileName,
  badge = 'camera',
  isWorking,
  disabled,
  size = 112,
  pick,
  onPick,
  onDelete,
  children,
  ...label
}: PhotoFieldProps<Image>) {
  // The sheet is always rendered and shown by this flag.
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // `skip` is called when the shown picture fails to load, to move on to the next address. The
  // sheet's `hasPhoto` looks at `photos` instead: with [null, "a.jpg"] it is true even if "a.jpg"
  // doesn't load.
  const { picture, skip } = useFirstThatLoads(photos.map(resolveMediaUrl));
  const choose = async (source: ImagePickerSource) => {
    // The last argument starts the same choice again with the same source, so a retry after an
    // explained problem still ends in `onPick`.
    const image = await pickOrExplain(pick, source, () => void choose(source));
    if (image) onPick(image);
  };
  // `label` holds what is left of the props, which is the `aria-label` for the pressable frame.
  return (
    <>
      <DimmingPressable
        {...label}
        disabled={disabled}
        onPress={() => setIsSheetOpen(true)}
        style={[styles.frame, { width: size, height: size }]}
      >
        {picture ? <Picture source={picture} isPrivate onError={skip} style={styles.photo} /> : children}
        <View style={[styles.badge, disabled && styles.disabled]}>
          {isWorking ? (
            <ActivityIndicator size="small" color={colors.black} />
          ) : (
            <Icon name={badge} size={16} color={colors.black} />
          )}
        </View>
      </DimmingPressable>
      <ProfilePhotoActionSheet
        visible={isSheetOpen}
        photoUri={picture}
        hasPhoto={photos.some(Boolean)}
        profileName={profileName}
        isWorking={isWorking}
        onClose={() => setIsSheetOpen(false)}
        onTakePhoto={() => void choose('camera')}
        onChoosePhoto={() => void choose('library')}
        onDeletePhoto={onDelete}
      />
    </>
  );
}

/**
 * The badge reaches 8 beyond the lower right corner of the frame. Its radius of 17 is half of its
 * side of 34, which makes it a circle.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.backgroundRaised,
  },
  badge: {
    position: 'absolute',
    right: -8,
    bottom: -8,
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderWidth: 2,
    borderColor: colors.background,
    borderRadius: 17,
    backgroundColor: colors.lime,
  },
  disabled: { opacity: 0.5 },
  photo: { ...StyleSheet.absoluteFill, borderRadius: radius.lg },
});
