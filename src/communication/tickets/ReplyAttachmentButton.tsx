import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';

import { adding, type ChangePhotos, MOST_PHOTOS, type Photo } from './photos';
import { usePhotoChoice } from './usePhotoChoice';

type ReplyAttachmentButtonProps = { photos: Photo[]; onChange: ChangePhotos; disabled?: boolean };

/** Tells how many photos there are already. */
export function ReplyAttachmentButton({ photos, onChange, disabled }: ReplyAttachmentButtonProps) {
  const { isPicking, ask } = usePhotoChoice(question, (photo) => onChange(adding(photo)));
  const isFull = photos.length >= MOST_PHOTOS;
  return (
    <IconButton
      label={isFull ? 'Maximum 3 attachments added' : 'Add attachment'}
      disabled={disabled || isPicking || isFull}
      onPress={ask}
    >
      {isPicking ? (
        <ActivityIndicator size="small" color={colors.lime} />
      ) : (
        <Icon name="plus" size={24} color={colors.textSoft} />
      )}
      {photos.length > 0 && (
        <View style={styles.badge}>
          <Text look="chip" color="black">
            {photos.length}
          </Text>
        </View>
      )}
    </IconButton>
  );
}

const question = { title: 'Add attachment', text: 'Choose a screenshot or take a photo.' };

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: colors.lime,
  },
});
