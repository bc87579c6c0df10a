import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { ActionBar } from '@/ui/screen/ActionBar';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type PendingChangesBarProps = { added: number; removed: number; onReview: () => void };

export const PendingChangesBar = ({ added, removed, onReview }: PendingChangesBarProps) => (
  <ActionBar>
    <View style={styles.content}>
      <View style={styles.texts}>
        <LabelText>PENDING CHANGES</LabelText>
        <Text look="value">{`${added} to add · ${removed} to remove`}</Text>
      </View>
      <Button icon="clipboard-check-outline" onPress={onReview}>
        REVIEW & SAVE
      </Button>
    </View>
  </ActionBar>
);

const styles = StyleSheet.create({
  content: { gap: spacing.md },
  texts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
