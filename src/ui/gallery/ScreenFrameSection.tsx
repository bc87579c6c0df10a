import { StyleSheet } from 'react-native';

import { Button } from '@/ui/button/Button';
import { FloatingButton } from '@/ui/button/FloatingButton';
import { Card } from '@/ui/card/Card';
import { FormField } from '@/ui/form/FormField';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { KevrandoScrollView } from '@/ui/screen/KevrandoScrollView';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

import { MiniScreen } from './MiniScreen';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

const batches = ['Under 10, morning', 'Under 12, evening', 'Under 14, evening', 'Beginners', 'Veterans', 'Goalkeepers'];

const cards = batches.map((batch) => (
  <Card key={batch}>
    <HeadingText>{batch}</HeadingText>
  </Card>
));

export const ScreenFrameSection = ({ alert }: SectionProps) => (
  <>
    <Sample name="The frame, with an embedded header and a floating action">
      <MiniScreen>
        <AppScreen
          floatingAction={<FloatingButton icon="plus" label="Add a batch" onPress={() => alert.show('Batch added.')} />}
        >
          <ScreenHeader embedded title="BATCHES" subtitle="Six of them" />
          {cards}
        </AppScreen>
      </MiniScreen>
    </Sample>
    <Sample name="A fixed header and a bottom bar">
      <MiniScreen>
        <ScreenHeader title="NEW BATCH" onBack={() => alert.show('Back.')} />
        <KevrandoScrollView contentContainerStyle={styles.form}>
          <FormField aria-label="Name of the batch" placeholder="Name" />
          {cards}
        </KevrandoScrollView>
        <ActionBar>
          <Button onPress={() => alert.show('Batch saved.')}>Save</Button>
        </ActionBar>
      </MiniScreen>
    </Sample>
  </>
);

const styles = StyleSheet.create({
  form: { gap: spacing.lg, padding: spacing.lg, paddingBottom: 100 },
});
