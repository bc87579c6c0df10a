import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { adding, type ChangePhotos, MOST_PHOTOS, type Photo } from './photos';
import { PHOTO_SIZE, PhotoStrip } from './PhotoStrip';
import { usePhotoChoice } from './usePhotoChoice';

type SupportImagePickerProps = {
  photos: Photo[];
  onChange: ChangePhotos;
  /** How many the message still takes. */
  most?: number;
  disabled?: boolean;
};

export function SupportImagePicker({ photos, onChange, most = MOST_PHOTOS, disabled }: SupportImagePickerProps) {
  const { isPicking, ask } = usePhotoChoice(question, (photo) => onChange(adding(photo, most)));
  return (
    <View style={styles.field}>
      <View style={styles.labels}>
        <FieldLabel>ATTACH PHOTOS</FieldLabel>
        <Text look="caption">{`OPTIONAL · ${photos.length}/${most}`}</Text>
      </View>
      <Text look="caption">Private to you and Kevrando Support · JPG/PNG · 5MB each</Text>
      <PhotoStrip photos={photos} onChange={onChange} disabled={disabled}>
        {photos.length < most && (
          <DimmingPressable
            disabled={disabled || isPicking}
            onPress={ask}
            style={[styles.tile, disabled && styles.disabled]}
          >
            {isPicking ? (
              <ActivityIndicator color={colors.lime} />
            ) : (
              <Icon name="image-plus-outline" size={24} color={colors.lime} />
            )}
            <Text look="chip">{isPicking ? 'ADDING…' : 'ADD IMAGE'}</Text>
          </DimmingPressable>
        )}
      </PhotoStrip>
    </View>
  );
}

const question = {
  title: 'Add a support image',
  text: 'Choose a screenshot or take a photo that helps explain the issue.',
};

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  labels: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minWidth: PHOTO_SIZE,
    height: PHOTO_SIZE,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.mutedDark,
    borderRadius: radius.sm,
  },
  disabled: { opacity: 0.5 },
});
