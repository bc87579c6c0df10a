import { StateCard } from '@/ui/loading/StateCard';

/** In place of the plans of an academy that closes: why there are none, and where others are. */
export const ClosureCard = ({ children }: { children: string }) => (
  <StateCard
    icon="office-building-remove-outline"
    title="No plans on sale"
    body={children}
    actionLabel="Browse academies"
    actionIcon="magnify"
    actionHref="/search"
  />
);
