import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type SheetHeadProps = {
  /** What the sheet belongs to, in small letters above the title. */
  label?: string;
  title: string;
  /** What to do in the sheet. */
  note?: string;
  closeLabel?: string;
  /** Nothing may close the sheet now. */
  isLocked?: boolean;
  onClose: () => void;
};

/** Says at the top of a `BottomSheet` what it is for, beside the button that closes it. */
export const SheetHead = ({ label, title, note, closeLabel = 'Close', isLocked, onClose }: SheetHeadProps) => (
  <View style={styles.head}>
    <View style={styles.texts}>
      {label && <LabelText>{label}</LabelText>}
      <HeadingText>{title}</HeadingText>
      {note && <Text look="caption">{note}</Text>}
    </View>
    <IconButton framed icon="close" label={closeLabel} disabled={isLocked} onPress={onClose} />
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingBottom: spacing.lg },
  texts: { flex: 1, gap: 2 },
});
