/*
 * Draws `Text` in the body look, which callers cannot replace by type.
 */
import { Text, type TextProps } from './Text';

export const BodyText = (props: Pick<TextProps, 'children' | 'color' | 'style'>) => <Text look="body" {...props} />;
