import { StyleSheet, View } from 'react-native';

import { AnnouncementArticle } from '@/communication/announcements/AnnouncementArticle';
import { type Batch } from '@/core/api/records/batch';
import { academyLabel } from '@/core/domain/academyViews';
import { announcementCategories } from '@/core/domain/announcementTexts';
import { useAuth } from '@/core/session/AuthProvider';
import { IconButton } from '@/ui/button/IconButton';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors, spacing } from '@/ui/theme/theme';

import { type AnnouncementForm } from './announcementForm';
import { formatPreviewAudience, formatPreviewVisibility } from './audienceTexts';

type AnnouncementPreviewProps = {
  /** It is open while there is one. */
  form: AnnouncementForm | undefined;
  batches: Batch[];
  onClose: () => void;
};

export function AnnouncementPreview({ form, batches, onClose }: AnnouncementPreviewProps) {
  const { session } = useAuth();
  return (
    <DialogCard
      visible={form !== undefined}
      aria-label="Announcement preview"
      closeLabel="Close announcement preview"
      onClose={onClose}
    >
      {form && (
        <AnnouncementArticle
          category={announcementCategories.find(({ value }) => value === form.category)?.label ?? form.category ?? ''}
          priority={form.priority}
          corner={<IconButton icon="close" label="Close preview" onPress={onClose} />}
          title={form.title.trim() || 'Announcement title'}
          academyName={academyLabel(session?.academyName)}
          audience={formatPreviewAudience(form, batches)}
          message={form.message.trim() || 'Your announcement message will appear here.'}
          visibility={formatPreviewVisibility(form, batches)}
        >
          <View style={styles.date}>
            <Icon name="clock-outline" size={14} color={colors.muted} />
            <LabelText color="muted">TODAY</LabelText>
          </View>
        </AnnouncementArticle>
      )}
    </DialogCard>
  );
}

const styles = StyleSheet.create({ date: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs } });
