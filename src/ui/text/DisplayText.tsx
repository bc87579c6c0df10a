/*
 * A heading to screen readers, in the display look unless another is passed.
 */
import { Text, type TextProps } from './Text';

export const DisplayText = (props: TextProps) => <Text role="heading" look="display" {...props} />;
