import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { spacing } from '@/ui/theme/theme';

type ResultPageProps = {
  title: string;
  children: ReactNode;
  /** What can be done next: two buttons. */
  actions: ReactNode;
};

/** Takes the form's place once that has been sent, for better or worse. */
export const ResultPage = ({ title, children, actions }: ResultPageProps) => (
  <View style={styles.page}>
    <AppScreen header={<ScreenHeader title={title} />} contentStyle={styles.content}>
      {children}
    </AppScreen>
    <ActionBar>
      <View style={styles.actions}>{actions}</View>
    </ActionBar>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  // It ends clear of the buttons.
  content: { flexGrow: 1, justifyContent: 'center', paddingBottom: 192 },
  actions: { gap: spacing.md },
});
