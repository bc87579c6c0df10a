import { type ComponentProps, createContext, type ReactNode, use } from 'react';
import { Animated, FlatList, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { spacing } from '@/ui/theme/theme';

import { column, useCurrentTabScrollKey } from './AppScreen';
import { KevrandoScrollView } from './KevrandoScrollView';
import { ListCell } from './ListCell';
import { ListEnd, type ListLoad, type More } from './ListEnd';
import { ListRow, type Place, type RowMotion } from './ListRow';
import { ScreenFrame, type ScreenFrameProps } from './ScreenFrame';

type ListScreenProps<Item> = ScreenFrameProps & {
  /** Stands above the rows, and scrolls away with them. */
  children?: ReactNode;
  /** How the loading goes: what `useLoad` or `usePagedList` answers. */
  load: ListLoad;
  items?: Item[];
  /** In place of `items`. */
  sections?: ListSection<Item>[];
  /** An item's `id`, unless two items may share one. */
  keyOf?: (item: Item) => string;
  renderItem: (item: Item, place: Place) => ReactNode;
  renderHeading?: (section: ListSection<Item>) => ReactNode;
  /** While there are no rows. */
  loading: ComponentProps<typeof StateCard>;
  failure: Omit<ComponentProps<typeof FailureCard>, 'reason' | 'onRetry'>;
  empty: ComponentProps<typeof StateCard>;
  /** For a list that comes page by page. */
  more?: More;
  /** Stands below the rows, also when there are none. */
  foot?: ReactNode;
  /** The rows make way while others are loaded, and for whatever fails. */
  hidesOldRows?: boolean;
  isPullable?: boolean;
  /** The wheel turns whenever rows are loaded anew, not only after a pull. */
  showsEveryLoad?: boolean;
  /** The rows of a section are low and touch each other, like the lines of one card. */
  isDense?: boolean;
  /** Moves the rows, and what stands in their place. Stays the same object. */
  motion?: RowMotion;
};

type ListSection<Item> = { title: string; data: Item[] };

/**
 * The frame of every screen with a list that may grow long. Only what is near the screen is drawn, and a row only anew
 * when something about its item has changed.
 *
 *     <ListScreen
 *       load={players}
 *       items={players.items}
 *       renderItem={(player) => <PlayerCard player={player} onPress={() => open(player)} />}
 *       loading={{ title: 'Loading players' }}
 *       failure={{ title: 'Could not load players' }}
 *       empty={{ title: 'No players yet', body: 'Players who join a plan appear here.' }}
 *       more={`LOAD MORE (${players.remaining})`}
 *     >
 *       <ScreenHeader embedded title="PLAYERS" />
 *     </ListScreen>
 *
 * What `renderItem` calls has to stay the same meanwhile. So take it out of its hook's answer, as in
 * `const { remove } = players`: `players.remove` would make all rows depend on all that the hook answers.
 */
export function ListScreen<Item>({
  children,
  load,
  items = [],
  sections = [{ title: '', data: items }],
  keyOf = idOf,
  renderItem,
  renderHeading,
  loading,
  failure,
  empty,
  more,
  foot,
  hidesOldRows = false,
  isPullable = true,
  showsEveryLoad,
  isDense = false,
  motion,
  ...frame
}: ListScreenProps<Item>) {
  const scrollToTopKey = useCurrentTabScrollKey();
  const { isLoading, reload, moreError } = load;
  const error = load.error ?? (hidesOldRows ? moreError : undefined);
  const isHidden = hidesOldRows && (isLoading || error !== undefined);
  const rows = isHidden ? [] : rowsIn(sections, keyOf, renderHeading !== undefined);
  const isEmpty = rows.length === 0;

  const state = () => {
    if (error !== undefined) return <FailureCard {...failure} reason={error} onRetry={reload} />;
    return <StateCard {...(isLoading ? loading : empty)} />;
  };

  const surroundings = {
    top: (
      <View style={styles.top}>
        {children}
        {(isEmpty || error !== undefined) && <Animated.View style={motion}>{state()}</Animated.View>}
      </View>
    ),
    end: (
      <>
        {more !== undefined && (
          <ListEnd
            load={{ ...load, moreError: hidesOldRows ? undefined : moreError }}
            more={more}
            failure={failure.title}
            isEmpty={isEmpty}
          />
        )}
        {foot && <View style={styles.row}>{foot}</View>}
      </>
    ),
    scrolling: {
      onRefresh: isPullable ? reload : undefined,
      refreshing: isLoading,
      showsEveryLoad: showsEveryLoad && sections.some(({ data }) => data.length > 0),
      scrollToTopKey,
    },
  };

  return (
    <ScreenFrame {...frame}>
      <Surroundings value={surroundings}>
        <FlatList
          data={rows}
          renderItem={({ item: row }) =>
            'heading' in row ? (
              <>{renderHeading?.(row.heading)}</>
            ) : (
              <ListRow {...row} render={renderItem} style={!isDense && styles.row} motion={motion} />
            )
          }
          {...(isDense ? lowRows : highRows)}
          CellRendererComponent={ListCell}
          ListHeaderComponent={Top}
          ListFooterComponent={End}
          renderScrollComponent={(props) => <Scrolling {...props} />}
          onEndReached={typeof more === 'object' && load.hasMore && !moreError ? load.loadMore : undefined}
          onEndReachedThreshold={0.45}
          contentContainerStyle={styles.column}
        />
      </Surroundings>
    </ScreenFrame>
  );
}

/** A screenful at first, then a few at a time, so that no press has to wait. */
const highRows = { initialNumToRender: 8, maxToRenderPerBatch: 5, windowSize: 5 };
const lowRows = { initialNumToRender: 12, maxToRenderPerBatch: 10, windowSize: 7 };

type ItemRow<Item> = Place & { id: string; item: Item };
type HeadingRow<Item> = { id: string; heading: ListSection<Item> };

const idOf = (item: unknown) => (item as { id: string }).id;

function rowsIn<Item>(sections: ListSection<Item>[], keyOf: (item: Item) => string, haveHeadings: boolean) {
  return sections.flatMap((section): (ItemRow<Item> | HeadingRow<Item>)[] => [
    ...(haveHeadings ? [{ id: `heading ${section.title}`, heading: section }] : []),
    ...section.data.map((item, index) => ({
      id: keyOf(item),
      item,
      isFirst: index === 0,
      isLast: index === section.data.length - 1,
    })),
  ]);
}

type SurroundingsValue = {
  top: ReactNode;
  end: ReactNode;
  scrolling: Partial<ComponentProps<typeof KevrandoScrollView>>;
};

/** They don't come as props of the list, which draws all its rows for each change of those. */
const Surroundings = createContext<SurroundingsValue>({ top: null, end: null, scrolling: {} });
const Top = () => use(Surroundings).top;
const End = () => use(Surroundings).end;
const Scrolling = (props: ScrollViewProps) => <KevrandoScrollView {...props} {...use(Surroundings).scrolling} />;

const styles = StyleSheet.create({
  // Each row brings its distance along, since the list measures rows alone.
  column: { ...column, gap: 0 },
  row: { paddingTop: spacing.lg },
  top: { gap: spacing.lg },
});
