import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { Picture } from '@/ui/picture/Picture';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { type ChangePhotos, type Photo, removing } from './photos';

type PhotoStripProps = {
  photos: Photo[];
  onChange: ChangePhotos;
  disabled?: boolean;
  /** After the photos. */
  children?: ReactNode;
};

/** The photos that go with a message, each with a button that takes it away. */
export const PhotoStrip = ({ photos, onChange, disabled, children }: PhotoStripProps) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.photos}
  >
    {photos.map((photo) => (
      <View key={photo.id} style={styles.photo}>
        <Picture source={photo.uri} isPrivate />
        <IconButton
          icon="close-circle"
          color={colors.white}
          label={`Remove ${photo.fileName}`}
          disabled={disabled}
          onPress={() => onChange(removing(photo))}
        />
      </View>
    ))}
    {children}
  </ScrollView>
);

export const PHOTO_SIZE = 88;

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  photos: { gap: spacing.md },
  photo: {
    alignItems: 'flex-end',
    width: PHOTO_SIZE,
    height: PHOTO_SIZE,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
});
