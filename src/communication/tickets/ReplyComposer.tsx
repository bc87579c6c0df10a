import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useEntered, useField } from '@/core/data/useFields';
import { IconButton } from '@/ui/button/IconButton';
import { FormError } from '@/ui/form/FormError';
import { TextInput } from '@/ui/form/TextInput';
import { Text } from '@/ui/text/Text';
import { textLooks } from '@/ui/text/textLooks';
import { colors, radius, screen, spacing } from '@/ui/theme/theme';

import { PhotoStrip } from './PhotoStrip';
import { ReplyAttachmentButton } from './ReplyAttachmentButton';
import { type useReply } from './useReply';

type ReplyComposerProps = { reply: ReturnType<typeof useReply>; isResolved: boolean };

export function ReplyComposer({ reply, isResolved }: ReplyComposerProps) {
  const { editor, isStuck, isBusy, error, sentPhotos, onChangePhotos, send } = reply;
  const [draftPhotos] = useField(editor.fields.photos);
  const photos = sentPhotos.length > 0 ? sentPhotos : draftPhotos;
  const hasText = useEntered(editor, ({ text }) => text.trim().length >= 2);
  const canSend = !isBusy && (isStuck || hasText);
  const { placeholder, action, icon } = isStuck ? looks.stuck : isResolved ? looks.resolved : looks.open;

  return (
    <View style={styles.composer}>
      {isResolved && (
        <Text look="caption">You can reopen a resolved ticket for seven days. Tell us what is still unresolved.</Text>
      )}
      <View style={[styles.panel, isStuck && styles.stuck]}>
        {photos.length > 0 && (
          <View style={styles.photos}>
            <PhotoStrip photos={photos} onChange={onChangePhotos} disabled={isBusy} />
          </View>
        )}
        <View style={styles.row}>
          <ReplyAttachmentButton photos={photos} onChange={onChangePhotos} disabled={isBusy || isStuck} />
          <TextInput
            multiline
            aria-label="Reply message"
            placeholder={placeholder}
            placeholderTextColor={colors.muted}
            maxLength={3000}
            editable={!isStuck && !isBusy}
            field={editor.fields.text}
            style={[textLooks.entry, styles.input]}
          />
          <IconButton
            icon={icon}
            size={20}
            color={colors.black}
            label={action}
            disabled={!canSend}
            onPress={send}
            style={styles.send}
          >
            {isBusy ? <ActivityIndicator size="small" color={colors.black} /> : undefined}
          </IconButton>
        </View>
      </View>
      {isStuck && (
        <Text look="caption" color="warning">
          Your text reply is already sent. Retry these images, or remove them to continue without attachments.
        </Text>
      )}
      <FormError>{error}</FormError>
    </View>
  );
}

const looks = {
  stuck: {
    placeholder: 'Reply sent — retry or remove the images',
    action: 'Retry image upload',
    icon: 'backup-restore',
  },
  resolved: { placeholder: 'What still needs attention?', action: 'Reopen ticket', icon: 'backup-restore' },
  open: { placeholder: 'Reply to Kevrando Support…', action: 'Send reply', icon: 'send' },
} as const;

const styles = StyleSheet.create({
  composer: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  panel: { gap: spacing.sm, padding: spacing.xs, borderRadius: radius.xl, backgroundColor: colors.surfaceSoft },
  stuck: { backgroundColor: colors.surfaceMuted },
  photos: { paddingTop: spacing.sm, paddingHorizontal: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs },
  input: { flex: 1, minWidth: 0, minHeight: 44, maxHeight: 112, paddingVertical: 11, paddingHorizontal: spacing.sm },
  send: { borderRadius: 22, backgroundColor: colors.lime },
});
