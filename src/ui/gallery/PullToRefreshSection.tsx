import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { KevrandoScrollView } from '@/ui/screen/KevrandoScrollView';
import { PullToRefresh } from '@/ui/screen/PullToRefresh';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { MiniScreen } from './MiniScreen';
import { Sample } from './Sample';

const players = Array.from({ length: 5000 }, (_, index) => `Player ${index + 1}`);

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
      <Sample name={`Refreshed ${refreshes} times: a scroll view that waits for its handler`}>
        <MiniScreen>
          <KevrandoScrollView onRefresh={refresh} contentContainerStyle={styles.content}>
            {players.slice(0, 12).map((player) => (
              <Player key={player} name={player} />
            ))}
          </KevrandoScrollView>
        </MiniScreen>
      </Sample>
      <Sample name="A long list that follows its screen's loading">
        <MiniScreen>
          <FlatList
            data={players}
            keyExtractor={(player) => player}
            renderItem={({ item }) => <Player name={item} />}
            refreshControl={<PullToRefresh onRefresh={startLoading} refreshing={isLoading} />}
            contentContainerStyle={styles.content}
          />
        </MiniScreen>
      </Sample>
    </>
  );
}

const Player = ({ name }: { name: string }) => (
  <Card>
    <BodyText>{name}</BodyText>
  </Card>
);

const styles = StyleSheet.create({ content: { gap: spacing.sm, padding: spacing.lg } });
