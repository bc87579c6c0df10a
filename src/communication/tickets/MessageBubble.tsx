import { StyleSheet, View } from 'react-native';

import { type SupportMessage } from '@/core/api/records/support';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { SupportAttachmentGallery } from './SupportAttachmentGallery';
import { formatTicketTime } from './ticketTexts';

type MessageBubbleProps = {
  message: SupportMessage;
  /** It goes on where the one above ended. */
  isGrouped: boolean;
  accessToken: string;
};

export function MessageBubble({ message, isGrouped, accessToken }: MessageBubbleProps) {
  const { author_kind, author_name, body, created_at, attachments = [] } = message;
  const isOwn = author_kind !== 'support';
  return (
    <View style={[styles.bubble, isOwn ? styles.own : styles.theirs, isGrouped && styles.grouped]}>
      <View style={[styles.head, isGrouped && styles.timeAlone]}>
        {!isGrouped && (
          <Text look="cardTitle" numberOfLines={1} style={styles.author}>
            {author_name}
          </Text>
        )}
        <Text look="caption" color="textSoft">
          {formatTicketTime(created_at)}
        </Text>
      </View>
      <Text look="body" selectable>
        {body}
      </Text>
      {attachments.length > 0 && <SupportAttachmentGallery attachments={attachments} accessToken={accessToken} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    minWidth: '50%',
    maxWidth: '88%',
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: radius.md,
  },
  own: { alignSelf: 'flex-end', backgroundColor: colors.limeMuted },
  theirs: { alignSelf: 'flex-start', backgroundColor: colors.cardAlt },
  grouped: { marginTop: -spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  timeAlone: { justifyContent: 'flex-end' },
  author: { flexShrink: 1 },
});
