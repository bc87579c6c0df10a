import { StyleSheet } from 'react-native';

import { AlertText } from '@/ui/text/AlertText';
import { colors, fonts } from '@/ui/theme/theme';

/** Nothing where there is no error. */
export const FormError = ({ children }: { children?: string }) =>
  children ? <AlertText style={styles.error}>{children}</AlertText> : null;

const styles = StyleSheet.create({
  error: { color: colors.danger, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
});
