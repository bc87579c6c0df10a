import { View } from 'react-native';

import { Figures } from '@/ui/card/Figures';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { type Impact } from './adjustment';

export const ImpactPreview = ({ impact }: { impact: Impact }) => (
  <>
    <View style={{ gap: spacing.xs }}>
      <LabelText>Impact</LabelText>
      <HeadingText look="sectionTitle">Only active enrollments will change</HeadingText>
    </View>
    <Figures
      figures={[
        { label: 'Enrollments', value: impact.enrollments },
        { label: 'Players', value: impact.players },
        { label: 'Plans', value: impact.plans },
      ]}
    />
    <Text look="caption">Completed, cancelled and pending entries stay unchanged.</Text>
  </>
);
