import { StyleSheet, View } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { IconButton } from '@/ui/button/IconButton';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { oneDayLess, oneDayMore } from './adjustment';

/** A number that is typed, or stepped to. */
export function DayField({ field }: { field: Field<string> }) {
  const [days, setDays] = useField(field);
  return (
    <FormField
      label="Number of days"
      hint="Multi-day closures are supported—enter the total adjustment."
      inputMode="numeric"
      returnKeyType="done"
      value={days}
      onChangeText={(text) => setDays(text.replaceAll(/\D/g, ''))}
      rightSlot={
        <View style={styles.steps}>
          <Text look="cardText" color="muted">
            {Number(days) === 1 ? 'day' : 'days'}
          </Text>
          <IconButton
            framed
            icon="minus"
            size={20}
            color={colors.lime}
            label="Remove one day"
            onPress={() => setDays(oneDayLess(field.read()))}
          />
          <IconButton
            framed
            icon="plus"
            size={20}
            color={colors.lime}
            label="Add one day"
            onPress={() => setDays(oneDayMore(field.read()))}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.xs },
});
