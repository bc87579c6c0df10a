import { Button } from '@/ui/button/Button';

type LoadMoreButtonProps = {
  /** The label. */
  children: string;
  list: { isLoadingMore?: boolean; loadMore?: () => unknown };
};

/** Brings the next page of a list. */
export const LoadMoreButton = ({ children, list: { isLoadingMore, loadMore } }: LoadMoreButtonProps) => (
  <Button tone="outline" disabled={isLoadingMore} onPress={loadMore}>
    {isLoadingMore ? 'LOADING…' : children}
  </Button>
);
