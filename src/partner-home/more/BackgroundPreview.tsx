import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButton } from '@/ui/button/IconButton';
import { ModalLayer } from '@/ui/overlay/ModalLayer';
import { Picture } from '@/ui/picture/Picture';
import { colors, spacing } from '@/ui/theme/theme';

type BackgroundPreviewProps = { visible: boolean; source?: string; onClose: () => void };

/** The whole picture behind the academy's name, with nothing over it. */
export function BackgroundPreview({ visible, source, onClose }: BackgroundPreviewProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ModalLayer fades aria-label="Academy background image" visible={visible} onClose={onClose}>
      <View style={[styles.layer, { paddingTop: top, paddingBottom: bottom }]}>
        <IconButton
          framed
          icon="close"
          label="Close background image preview"
          color={colors.text}
          onPress={onClose}
          style={styles.close}
        />
        <View style={styles.frame}>
          <Picture isWhole alt="Academy background image" source={source} />
        </View>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: '#030604F5' },
  close: { alignSelf: 'flex-end', margin: spacing.lg },
  frame: { flex: 1 },
});
