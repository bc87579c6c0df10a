import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ModalLayer } from '@/ui/overlay/ModalLayer';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, shadow, spacing } from '@/ui/theme/theme';

type AcademyActionsMenuProps = {
  visible: boolean;
  canRate: boolean;
  onClose: () => void;
  onViewReviews: () => void;
  onRate: () => void;
};

export function AcademyActionsMenu({ visible, canRate, onClose, onViewReviews, onRate }: AcademyActionsMenuProps) {
  const { top } = useSafeAreaInsets();
  const closeAnd = (act: () => void) => () => {
    onClose();
    act();
  };
  return (
    <ModalLayer fades visible={visible} onClose={onClose}>
      <Pressable role="button" aria-label="Close academy actions" onPress={onClose} style={StyleSheet.absoluteFill} />
      <View style={[styles.panel, { top: top + 50 }]}>
        <MenuAction icon="star-outline" label="Reviews" onPress={closeAnd(onViewReviews)} />
        {canRate && <MenuAction icon="star-plus-outline" label="Rate academy" onPress={closeAnd(onRate)} />}
      </View>
    </ModalLayer>
  );
}

const MenuAction = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.action, pressed && styles.pressed]}>
    <Icon name={icon} size={20} color={colors.lime} />
    <Text look="value">{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    right: 0,
    width: 210,
    marginRight: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    overflow: 'hidden',
    ...shadow,
  },
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 50, paddingHorizontal: spacing.lg },
  pressed: { backgroundColor: colors.surfaceMuted },
});
