import { StyleSheet } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { IconButton } from '@/ui/button/IconButton';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { oneDayLess, oneDayMore } from './adjustment';

/** A number that is typed, or stepped to. */
export function DayField({ field }: { field: Field<string> }) {
  const [days, setDays] = useField(field);
  const step = (icon: 'minus' | 'plus', label: string, from: typeof oneDayMore) => (
    <IconButton
      framed
      icon={icon}
      size={20}
      color={colors.lime}
      label={label}
      onPress={() => setDays(from(field.read()))}
      style={styles.part}
    />
  );
  return (
    <FormField
      label="Number of days"
      hint="Multi-day closures are supported—enter the total adjustment."
      inputMode="numeric"
      returnKeyType="done"
      value={days}
      onChangeText={(text) => setDays(text.replaceAll(/\D/g, ''))}
      leftSlot={step('minus', 'Remove one day', oneDayLess)}
      rightSlot={
        <>
          <Text look="cardText" color="muted" style={styles.part}>
            {Number(days) === 1 ? 'day' : 'days'}
          </Text>
          {step('plus', 'Add one day', oneDayMore)}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ part: { alignSelf: 'center', marginHorizontal: spacing.xs } });
