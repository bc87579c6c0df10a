import { containsText } from '@/core/domain/recordTexts';
import { sportKey } from '@/core/domain/sports';

/** What lists of batches and of their sessions are searched by. The sport is a chip's; none stands for all of them. */
export type BatchFilter = { search: string; sport?: string };

/** Whether a batch is among those looked for. */
export const isFound = (name: string, sport: string | null, filter: BatchFilter) =>
  (filter.sport === undefined || sportKey(sport) === sportKey(filter.sport)) &&
  containsText([name, sport], filter.search);
