/*
 * Shows a form's message as an alert, which a screen reader can announce; undefined and an empty
 * string both render nothing.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/ui/Text';
import { colors, fonts } from '@/ui/theme';

/** Nothing where there is no error. */
export const FormError = ({ children }: { children?: string }) =>
  children ? (
    <Text role="alert" style={styles.error}>
      {children}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  error: { color: colors.danger, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
});
