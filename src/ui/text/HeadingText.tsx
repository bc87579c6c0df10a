import { Text, type TextProps } from './Text';

/** What a screen reader leaps to. A smaller heading names another look. */
export const HeadingText = (props: TextProps) => <Text role="heading" look="heading" {...props} />;
