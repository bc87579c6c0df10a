import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/ui/button/Button';

/** A button over a picture, as wide as the screen. */
export const HeroButton = (props: ButtonProps) => <Button {...props} style={styles.button} />;

const styles = StyleSheet.create({ button: { minHeight: 56 } });
