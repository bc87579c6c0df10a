/*
 * Puts the list screen through its states: filled, loading, failed, failed on a later page, empty,
 * and split into sections that grow. Each sample passes `Players` a `load` object made by
 * spreading `loaded` and overriding what differs. Only the last sample has state of its own:
 * `loadMore` raises `pages`, which lengthens its second section until `hasMore` turns false.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/ui/card/Card';
import { CardLine } from '@/ui/card/CardLine';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { LabelText } from '@/ui/text/LabelText';
import { spacing } from '@/ui/theme/theme';

import { MiniScreen } from './MiniScreen';
import { Sample } from './Sample';
import { type SectionProps } from './sections';

type Player = { id: string; name: string };

/**
 * Ids and names count up from `first`: `players(20, 11)` gives 11 to 30. The second section starts
 * at 11 because the first holds 1 to 10, which keeps ids unique across the whole list.
 */
const players = (count: number, first = 1): Player[] =>
  Array.from({ length: count }, (_, index) => ({ id: `${first + index}`, name: `Player ${first + index}` }));
/**
 * Built once, outside the component, so that a render neither makes 5,000 objects again nor hands
 * the list a new array.
 */
const thousands = players(5000);

const aSecond = () => new Promise((resolve) => setTimeout(resolve, 1000));
/**
 * Spread this first in a `load` object, or it would overwrite the sample's own `isLoading`.
 */
const loaded = { isLoading: false, reload: aSecond };

export function ListSection({ alert }: SectionProps) {
  const [pages, setPages] = useState(1);
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const loadMore = async () => {
    // Ignores calls while a page is on its way. Should two calls come from the same render, both
    // pass this check, but both also set `pages` to the same number, say 1 + 1, so one page is
    // added and not two. Loading ends at `pages` 4, when the second section holds 80 players, 11
    // to 90.
    if (isLoadingMore) return;
    setIsLoadingMore(true);
    await aSecond();
    setPages(pages + 1);
    setIsLoadingMore(false);
  };

  return (
    <>
      <Sample name="5,000 players, with a button for more">
        <Players items={thousands} load={{ ...loaded, hasMore: true, loadMore: aSecond }} more="LOAD MORE (300)" />
      </Sample>
      <Sample name="While the first ones load">
        <Players load={{ ...loaded, isLoading: true }} />
      </Sample>
      <Sample name="A failure leaves the players where they are">
        <Players items={players(3)} load={{ ...loaded, error: 'Check your connection.' }} />
      </Sample>
      <Sample name="So does one of the next page, which is told where that was asked for">
        <Players
          items={players(2)}
          load={{ ...loaded, hasMore: true, loadMore: aSecond, moreError: 'Check your connection.' }}
          more="LOAD MORE (300)"
        />
      </Sample>
      <Sample name="No players, and a way to change that">
        <Players load={loaded} onAction={() => alert.show('Invited.')} />
      </Sample>
      <Sample name="Low rows in sections, which go on by themselves">
        <Players
          isDense
          sections={[
            { title: 'UNDER 12', data: players(10) },
            { title: 'UNDER 14', data: players(20 * pages, 11) },
          ]}
          renderItem={(player, place) => (
            <CardLine {...place}>
              <BodyText style={styles.line}>{player.name}</BodyText>
            </CardLine>
          )}
          renderHeading={({ title }) => <LabelText style={styles.heading}>{title}</LabelText>}
          load={{ ...loaded, hasMore: pages < 4, isLoadingMore, loadMore }}
          more={{
            loading: 'Loading more players...',
            failure: 'Could not load more players',
            end: 'That was everyone',
          }}
        />
      </Sample>
    </>
  );
}

/**
 * All props of the list are optional here because `Players` fills in the usual ones; `load` is
 * asked for again, since every sample has to state it.
 */
type PlayersProps = Partial<ComponentProps<typeof ListScreen<Player>>> & {
  load: ComponentProps<typeof ListScreen>['load'];
  onAction?: () => void;
};

/**
 * The spread comes after the defaults, so a sample can replace any of them, as the sections do
 * with `renderItem`. `onAction` is taken out first because it belongs inside `empty`, not on the
 * list itself.
 */
const Players = ({ onAction, ...props }: PlayersProps) => (
  <MiniScreen>
    <ListScreen
      renderItem={(player) => (
        <Card>
          <BodyText>{player.name}</BodyText>
        </Card>
      )}
      loading={{ title: 'Loading players' }}
      failure={{ title: 'Could not load players' }}
      empty={{
        icon: 'account-group-outline',
        title: 'No players yet',
        body: 'Players who join a plan appear here.',
        actionLabel: 'Invite players',
        actionIcon: 'account-plus-outline',
        onAction,
      }}
      {...props}
    >
      <ScreenHeader embedded title="PLAYERS" />
    </ListScreen>
  </MiniScreen>
);

const styles = StyleSheet.create({
  line: { padding: spacing.md },
  heading: { paddingTop: spacing.xl, paddingBottom: spacing.sm },
});
