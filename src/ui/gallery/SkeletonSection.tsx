import { LoadingSkeleton } from '@/ui/loading/LoadingSkeleton';

import { Sample } from './Sample';

const variants = ['list', 'cards', 'dashboard', 'profile', 'form', 'detail'] as const;

export const SkeletonSection = () =>
  variants.map((variant) => (
    <Sample key={variant} name={variant}>
      <LoadingSkeleton variant={variant} count={2} />
    </Sample>
  ));
