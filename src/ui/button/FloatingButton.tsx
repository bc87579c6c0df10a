import { StyleSheet } from 'react-native';

import { type IconName } from '@/ui/text/Icon';
import { colors, shadow } from '@/ui/theme/theme';

import { IconButton } from './IconButton';
import { type PressProps } from './usePress';

/** The main action of a screen with a list, as its `floatingAction`. */
export const FloatingButton = ({ icon, label, ...press }: PressProps & { icon: IconName; label: string }) => (
  <IconButton icon={icon} size={26} color={colors.black} label={label} {...press} style={styles.button} />
);

const styles = StyleSheet.create({
  button: { width: 56, height: 56, borderRadius: 28, backgroundColor: colors.lime, ...shadow },
});
