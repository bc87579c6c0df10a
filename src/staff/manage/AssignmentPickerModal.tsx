import { type ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '@/ui/button/Button';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { SheetHead } from '@/ui/overlay/SheetHead';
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
    head={<SheetHead label="ASSIGNMENT" title={title} note={subtitle} onClose={onClose} />}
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

const styles = StyleSheet.create({ foot: { marginTop: spacing.sm } });
