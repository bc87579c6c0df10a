import { StyleSheet, View } from 'react-native';

import { type Batch } from '@/core/api/records/batch';
import { sportName } from '@/core/domain/sports';
import { Text } from '@/ui/text/Text';

export const BatchHeading = ({ batch: { name, sport_type, attendance_mode } }: { batch: Batch }) => (
  <View style={styles.heading}>
    <Text role="heading" look="heading" style={styles.text}>
      {name}
    </Text>
    <Text look="caption" style={styles.text}>
      {`- ${sport_type ? sportName(sport_type) : 'Any academy sport'} • ${
        attendance_mode === 'assigned' ? 'Assignment-based' : 'Open to all'
      } -`}
    </Text>
  </View>
);

const styles = StyleSheet.create({ heading: { gap: 2 }, text: { textAlign: 'center' } });
