import { Text, type TextProps } from './Text';
import { useAnnouncement } from './useAnnouncement';

type AlertTextProps = TextProps & { children: string };

/** A message that a screen reader says as soon as it appears. */
export function AlertText({ children, ...props }: AlertTextProps) {
  useAnnouncement(children);
  return (
    <Text role="alert" {...props}>
      {children}
    </Text>
  );
}
