import { type Ref, type RefObject, useEffect, useImperativeHandle, useRef } from 'react';
import { type ScrollView, type ScrollViewProps } from 'react-native';

import { keyboardDismissMode } from '@/ui/theme/platformTraits';

import { type RefreshHandler } from './pullRefresh';
import { PullToRefresh } from './PullToRefresh';
import { RevealingScrollView } from './RevealingScrollView';
import { subscribeScrollToTop } from './scrollToTop';

type KevrandoScrollViewProps = ScrollViewProps & {
  /** For a virtual list, which scrolls by it. */
  ref?: Ref<ScrollView>;
  externalScrollRef?: RefObject<ScrollView | null>;
  /** With it, the content can be pulled to refresh. */
  onRefresh?: RefreshHandler;
  /** The screen's own loading flag. */
  refreshing?: boolean;
  /** The wheel shows for every load, not only for one that a pull has begun. */
  showsEveryLoad?: boolean;
  /** A tab's route name: pressing that tab while it is shown scrolls back to the top. */
  scrollToTopKey?: string;
};

export function KevrandoScrollView({
  ref,
  externalScrollRef,
  onRefresh,
  refreshing,
  showsEveryLoad,
  refreshControl,
  scrollToTopKey,
  ...props
}: KevrandoScrollViewProps) {
  const ownScrollRef = useRef<ScrollView>(null);
  const scrollRef = externalScrollRef ?? ownScrollRef;
  useImperativeHandle(ref, () => scrollRef.current!, [scrollRef]);

  useEffect(
    () => subscribeScrollToTop(scrollToTopKey, () => scrollRef.current?.scrollTo({ y: 0, animated: true })),
    [scrollToTopKey, scrollRef],
  );

  return (
    <RevealingScrollView
      ref={scrollRef}
      keyboardDismissMode={keyboardDismissMode}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets={false}
      showsVerticalScrollIndicator={false}
      {...props}
      // There even without a handler: the content would be mounted anew when one comes or goes.
      refreshControl={
        (!onRefresh && refreshControl) || (
          <PullToRefresh onRefresh={onRefresh} refreshing={refreshing} showsEveryLoad={showsEveryLoad} />
        )
      }
    />
  );
}
