import { useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { IconButton } from '@/ui/button/IconButton';
import { Card } from '@/ui/card/Card';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { BottomSheet } from './BottomSheet';
import { createPendingChoice } from './pendingChoice';
import { PhotoAction } from './PhotoAction';

type ProfilePhotoActionSheetProps = {
  visible: boolean;
  /** The current photo: its address, or the media reference of an API record. */
  photoUri?: string | null;
  /** Whether there is a photo to delete, where `photoUri` doesn't say it. */
  hasPhoto?: boolean;
  profileName?: string;
  /** The photo is being changed. */
  isWorking?: boolean;
  /** The screen sets `visible` to false. */
  onClose: () => void;
  onTakePhoto: () => void;
  onChoosePhoto: () => void;
  onDeletePhoto: () => void;
};

/** Takes, chooses or deletes a profile photo. The choice runs once the sheet is out of the way. */
export function ProfilePhotoActionSheet({
  visible,
  photoUri,
  hasPhoto = Boolean(photoUri),
  profileName,
  isWorking,
  onClose,
  onTakePhoto,
  onChoosePhoto,
  onDeletePhoto,
}: ProfilePhotoActionSheetProps) {
  const { isFocused } = useNavigation();
  const { picture, skip } = useFirstThatLoads([resolveMediaUrl(photoUri)]);
  const [choice] = useState(createPendingChoice);
  useEffect(() => {
    if (visible) choice.reset();
  }, [visible, choice]);
  useEffect(() => choice.drop, [choice]);

  const choose = (action: () => void) => () =>
    choice.make(() => {
      // Another screen may have taken the sheet away.
      if (isFocused()) action();
    }, onClose);

  return (
    <BottomSheet
      visible={visible}
      aria-label="Edit profile picture"
      closeLabel="Close profile picture options"
      isLocked={isWorking}
      onClose={onClose}
      onHidden={choice.run}
    >
      <View style={styles.header}>
        <View style={styles.photo}>
          {picture ? (
            <Picture source={picture} isPrivate onError={skip} />
          ) : (
            <Icon name="account-outline" size={26} color={colors.textSoft} />
          )}
        </View>
        <View style={styles.texts}>
          <Text role="heading" look="sectionTitle">
            Edit profile picture
          </Text>
          <Text numberOfLines={1} look="cardText" color="muted">
            {profileName || 'Profile'}
          </Text>
        </View>
        <IconButton
          icon="close"
          size={22}
          label="Close"
          hitSlop={8}
          disabled={isWorking}
          onPress={onClose}
          style={styles.close}
        />
      </View>
      <Card style={styles.actions}>
        <PhotoAction icon="camera-outline" label="Take Photo" onPress={choose(onTakePhoto)} />
        <View style={styles.divider} />
        <PhotoAction icon="image-outline" label="Choose Photo" onPress={choose(onChoosePhoto)} />
        <View style={styles.divider} />
        <PhotoAction
          destructive
          icon="delete-outline"
          label="Delete Photo"
          busy={isWorking}
          disabled={isWorking || !hasPhoto}
          onPress={choose(onDeletePhoto)}
        />
      </Card>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 66, paddingBottom: spacing.lg },
  photo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
  texts: { flex: 1, minWidth: 0 },
  close: {
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.surfaceMuted,
  },
  actions: { gap: 0, padding: 0 },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: 64, backgroundColor: colors.border },
});
