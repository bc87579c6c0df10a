import { StyleSheet, View } from 'react-native';

import { type Field } from '@/core/data/useFields';
import { Card } from '@/ui/card/Card';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type SessionTimeFieldsProps = { startsAt: Field<string>; endsAt: Field<string> };

export const SessionTimeFields = ({ startsAt, endsAt }: SessionTimeFieldsProps) => (
  <Card style={styles.card}>
    <Text look="cardText">This batch has no confirmed time. Add the actual session time.</Text>
    <View style={styles.fields}>
      <View style={styles.field}>
        <FormField aria-label="Session start time" placeholder="Start HH:MM" autoCapitalize="none" field={startsAt} />
      </View>
      <View style={styles.field}>
        <FormField aria-label="Session end time" placeholder="End HH:MM" autoCapitalize="none" field={endsAt} />
      </View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  fields: { flexDirection: 'row', gap: spacing.md },
  field: { flex: 1 },
});
