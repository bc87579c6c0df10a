import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { KevrandoScrollView } from '@/ui/screen/KevrandoScrollView';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { MiniScreen } from './MiniScreen';
import { Sample } from './Sample';

const players = Array.from({ length: 12 }, (_, index) => `Player ${index + 1}`);

const twoSeconds = () => new Promise((resolve) => setTimeout(resolve, 2000));

export function PullToRefreshSection() {
  const [refreshes, setRefreshes] = useState(0);
  const [isLoading, setIsLoading] = useState(false);

  const refresh = async () => {
    await twoSeconds();
    setRefreshes((count) => count + 1);
  };
  const startLoading = () => {
    setIsLoading(true);
    void refresh().then(() => setIsLoading(false));
  };

  return (
    <>
      <Sample name={`Refreshed ${refreshes} times: a view that waits for its handler`}>
        <Players onRefresh={refresh} />
      </Sample>
      <Sample name="One that follows its screen's loading">
        <Players onRefresh={startLoading} refreshing={isLoading} />
      </Sample>
    </>
  );
}

const Players = (props: ComponentProps<typeof KevrandoScrollView>) => (
  <MiniScreen>
    <KevrandoScrollView {...props} contentContainerStyle={styles.content}>
      {players.map((player) => (
        <Card key={player}>
          <BodyText>{player}</BodyText>
        </Card>
      ))}
    </KevrandoScrollView>
  </MiniScreen>
);

const styles = StyleSheet.create({ content: { gap: spacing.sm, padding: spacing.lg } });
