/*
 * Draws `Text` in the label look unless the caller passes another.
 */
import { Text, type TextProps } from './Text';

export const LabelText = (props: TextProps) => <Text look="label" {...props} />;
