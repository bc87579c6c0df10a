import { type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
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
  children: ReactElement[];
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
  <BottomSheet
    isHigh
    visible={visible}
    aria-label={title}
    closeLabel="Close selector"
    head={
      <View style={styles.head}>
        <View style={styles.texts}>
          <LabelText>ASSIGNMENT</LabelText>
          <HeadingText>{title}</HeadingText>
          <Text look="cardText">{subtitle}</Text>
        </View>
        <IconButton framed icon="close" label="Close" onPress={onClose} />
      </View>
    }
    rows={
      children.length > 0
        ? children
        : [
            <Text key="none" look="cardText">
              {none}
            </Text>,
          ]
    }
    foot={
      <Button onPress={onClose} style={styles.foot}>
        DONE
      </Button>
    }
    onClose={onClose}
  />
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: spacing.md, paddingBottom: spacing.lg },
  texts: { flex: 1 },
  foot: { marginTop: spacing.sm },
});
