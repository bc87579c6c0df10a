import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { IconButton } from '@/ui/button/IconButton';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

type BenefitFieldsProps = {
  field: Field<string[]>;
  /** One of them has been changed by hand. */
  onType: (benefits: string[]) => void;
  /** There is one more, or one less. */
  onCount: (benefits: string[]) => void;
};

/** What players get, one benefit a line. */
export function BenefitFields({ field, onType, onCount }: BenefitFieldsProps) {
  const [benefits] = useField(field);
  const labelId = useId();
  const removeBenefit = (index: number) => {
    const others = benefits.filter((_, place) => place !== index);
    onCount(others.length > 0 ? others : ['']);
  };
  return (
    <View style={styles.benefits}>
      <View style={styles.heading}>
        <Text id={labelId} look="fieldLabel">
          Plan Benefits
        </Text>
        <IconButton
          icon="plus-circle-outline"
          size={22}
          color={colors.lime}
          label="Add benefit"
          onPress={() => onCount([...benefits, ''])}
          style={styles.add}
        />
      </View>
      {benefits.map((benefit, index) => (
        <FormField
          key={index}
          aria-label={`Benefit ${index + 1}`}
          labelledBy={labelId}
          placeholder={index === 0 ? 'Access to elite courts' : 'Add another benefit'}
          value={benefit}
          onChangeText={(text) => onType(benefits.map((known, place) => (place === index ? text : known)))}
          rightSlot={
            <IconButton
              icon="minus"
              size={20}
              color={colors.danger}
              label={`Remove benefit ${index + 1}`}
              onPress={() => removeBenefit(index)}
              style={styles.remove}
            />
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  benefits: { gap: spacing.sm },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  add: { marginRight: -10 },
  remove: { alignSelf: 'center' },
});
