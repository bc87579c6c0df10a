import { ScrollView, StyleSheet, View } from 'react-native';

import { phoneErrorText } from '@/core/api/errorText';
import { type SupportAttachment } from '@/core/api/records/support';
import { resolveMediaUrl } from '@/core/config';
import { useAction } from '@/core/data/useAction';
import { openProtectedMedia } from '@/core/device/protectedMedia';
import { showAlert } from '@/platform/alertDialog';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { attachmentFileName } from './conversation';

type SupportAttachmentGalleryProps = { attachments: SupportAttachment[]; accessToken: string };

/** The images of a message, which open in full. */
export function SupportAttachmentGallery({ attachments, accessToken }: SupportAttachmentGalleryProps) {
  const { run: open } = useAction(
    ({ url, file_name }: SupportAttachment) => openProtectedMedia(url, accessToken, attachmentFileName(file_name)),
    {
      failure: 'The support image could not be opened.',
      explain: phoneErrorText,
      onFailure: (error) => showAlert('Could not open image', error),
    },
  );
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroller}
      contentContainerStyle={styles.strip}
    >
      {attachments.map((attachment) => (
        <DimmingPressable
          key={attachment.id}
          aria-label={`Open attached image ${attachment.file_name}`}
          onPress={() => void open(attachment)}
          style={styles.card}
        >
          <ProtectedThumbnail uri={resolveMediaUrl(attachment.url)} accessToken={accessToken} />
          <View style={styles.foot}>
            <Icon name="lock-outline" size={13} color={colors.muted} />
            <Text look="caption" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.name}>
              {attachment.file_name}
            </Text>
          </View>
        </DimmingPressable>
      ))}
    </ScrollView>
  );
}

const ProtectedThumbnail = ({ uri, accessToken }: { uri?: string; accessToken: string }) => (
  <View style={styles.frame}>
    {uri ? (
      <Picture source={uri} accessToken={accessToken} />
    ) : (
      <Icon name="image-outline" size={28} color={colors.muted} />
    )}
  </View>
);

const WIDTH = 128;

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  strip: { gap: spacing.sm },
  card: { width: WIDTH, borderRadius: radius.sm, backgroundColor: colors.background, overflow: 'hidden' },
  frame: { alignItems: 'center', justifyContent: 'center', width: WIDTH, height: 88 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, padding: spacing.sm },
  name: { flex: 1 },
});
