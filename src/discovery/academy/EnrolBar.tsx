/*
 * Shows the price and session count of the selected plan beside one button; the caller chooses its
 * label and target, such as signing in first.
 */
import { type PlanView } from '@/core/domain/academyViews';
import { type Route } from '@/core/navigation/routes';
import { Button } from '@/ui/button/Button';
import { PriceBar } from '@/ui/screen/PriceBar';

type EnrolBarProps = { plan: PlanView; label: string; href: Route };

export const EnrolBar = ({ plan, label, href }: EnrolBarProps) => (
  <PriceBar label="Selected plan" price={plan.price} note={`${plan.sessionCount} Sessions`}>
    <Button icon="lightning-bolt-outline" href={href}>
      {label}
    </Button>
  </PriceBar>
);
