import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type AssignmentPickerModalProps = {
  visible: boolean;
  title: string;
  subtitle: string;
  /** Stands there when there is nothing to choose from. */
  none: string;
  children: ReactNode[];
  onClose: () => void;
};

export const AssignmentPickerModal = ({
  visible,
  title,
  subtitle,
  none,
  children,
  onClose,
}: AssignmentPickerModalProps) => (
  <BottomSheet isHigh visible={visible} aria-label={title} closeLabel="Close" onClose={onClose}>
    <View style={styles.content}>
      <View>
        <LabelText>ASSIGNMENT</LabelText>
        <HeadingText>{title}</HeadingText>
        <Text look="cardText">{subtitle}</Text>
      </View>
      {children.length > 0 ? children : <Text look="cardText">{none}</Text>}
      <Button onPress={onClose}>DONE</Button>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({ content: { gap: spacing.lg, paddingHorizontal: spacing.lg } });
