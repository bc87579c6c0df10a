import { useEffect, useState } from 'react';
import { Animated, Image, Modal, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { createDraggedSheet } from './draggedSheet';
import { Icon } from './Icon';
import { PhotoAction } from './PhotoAction';
import { createPendingChoice } from './pendingChoice';
import { Text } from './Text';
import { colors, fonts, radius, screen, spacing } from './theme';

type ProfilePhotoActionSheetProps = {
  visible: boolean;
  hasPhoto: boolean;
  photoUri?: string;
  profileName?: string;
  /** The photo is being changed. */
  isWorking?: boolean;
  /** The screen hides the sheet. */
  onClose: () => void;
  onTakePhoto: () => void;
  onChoosePhoto: () => void;
  onDeletePhoto: () => void;
};

/** Takes, chooses or deletes a profile photo. The choice runs once the sheet is out of the way. */
export function ProfilePhotoActionSheet({
  visible,
  hasPhoto,
  photoUri,
  profileName,
  isWorking = false,
  onClose,
  onTakePhoto,
  onChoosePhoto,
  onDeletePhoto,
}: ProfilePhotoActionSheetProps) {
  const { bottom } = useSafeAreaInsets();
  const [choice] = useState(createPendingChoice);
  const [sheet] = useState(createDraggedSheet);

  useEffect(() => {
    if (!visible) return;
    choice.reset();
    sheet.open();
  }, [visible, choice, sheet]);
  useEffect(() => sheet.follow(isWorking ? undefined : onClose), [sheet, isWorking, onClose]);
  useEffect(() => choice.drop, [choice]);

  const close = isWorking ? undefined : onClose;
  const choose = (action: () => void) => () => choice.make(action, onClose);

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onRequestClose={onClose}
      onDismiss={choice.run}
    >
      <View style={styles.layer}>
        <Pressable
          role="button"
          aria-label="Close profile picture options"
          onPress={close}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
        />
        <Animated.View
          style={[styles.sheet, { paddingBottom: bottom + spacing.lg, transform: [{ translateY: sheet.offset }] }]}
        >
          <View style={styles.strip} {...sheet.gestures}>
            <View style={styles.handle} />
          </View>
          <View style={styles.header}>
            <View style={styles.photo}>
              {photoUri ? (
                <Image source={{ uri: photoUri }} style={styles.picture} />
              ) : (
                <Icon name="account-outline" size={26} color={colors.textSoft} />
              )}
            </View>
            <View style={styles.texts}>
              <Text role="heading" style={styles.title}>
                Edit profile picture
              </Text>
              <Text numberOfLines={1} style={styles.name}>
                {profileName || 'Profile'}
              </Text>
            </View>
            <Pressable role="button" aria-label="Close" hitSlop={8} onPress={close} style={styles.close}>
              <Icon name="close" size={22} color={colors.textSoft} />
            </Pressable>
          </View>
          <View style={styles.actions}>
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
          </View>
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: '#000000B8' },
  sheet: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.surface,
  },
  strip: { alignItems: 'center', justifyContent: 'center', height: 44 },
  handle: { width: 44, height: 4, borderRadius: 2, backgroundColor: colors.mutedDark },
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
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, minWidth: 0 },
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 17, lineHeight: 23 },
  name: { color: colors.muted, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.surfaceMuted,
  },
  actions: { borderRadius: radius.md, backgroundColor: colors.card, overflow: 'hidden' },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: 64, backgroundColor: colors.border },
});
