import { StyleSheet, View } from 'react-native';

import { type Field, useField } from '@/core/data/useFields';
import { type Route } from '@/core/navigation/routes';
import { TextLink } from '@/ui/button/TextLink';
import { CheckRow } from '@/ui/form/CheckRow';
import { spacing } from '@/ui/theme/theme';

type RulesConfirmationProps = {
  field: Field<boolean>;
  who: 'player' | 'teammate';
  /** Where the rules lead back to. */
  from: Route;
};

export function RulesConfirmation({ field, who, from }: RulesConfirmationProps) {
  const [isConfirmed, confirm] = useField(field);
  return (
    <View style={styles.consent}>
      <CheckRow checked={isConfirmed} onChange={confirm}>
        {`I confirm that the selected ${who} has agreed to participate and we accept the Tournament Rules & Conditions.`}
      </CheckRow>
      <View style={styles.link}>
        <TextLink href={{ pathname: '/terms-and-conditions', params: { from } }}>
          Tournament Rules & Conditions
        </TextLink>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  consent: { gap: spacing.md },
  // In line with the words above.
  link: { alignItems: 'flex-start', paddingLeft: 24 + spacing.md },
});
