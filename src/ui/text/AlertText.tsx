import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { Text, type TextProps } from './Text';

type AlertTextProps = TextProps & { children: string };

/** A message that a screen reader says as soon as it appears. Android says no new text by itself, whatever its role. */
export function AlertText({ children, ...props }: AlertTextProps) {
  useEffect(() => AccessibilityInfo.announceForAccessibility(children), [children]);
  return (
    <Text role="alert" {...props}>
      {children}
    </Text>
  );
}
