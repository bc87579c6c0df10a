import { countText } from '@/core/format';
import { Card } from '@/ui/card/Card';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';

import { type Impact, type Target } from './adjustment';
import { kickers } from './scopeTexts';

type ScopeHeroProps = {
  scope: Target['scope'];
  title: string;
  /** None until it is known. */
  impact?: Impact;
};

/** Whose plans are adjusted, and how many there are. */
export const ScopeHero = ({ scope, title, impact }: ScopeHeroProps) => (
  <Card tone="forest">
    <LabelText>{kickers[scope]}</LabelText>
    <HeadingText numberOfLines={2}>{title}</HeadingText>
    <Text look="cardText">{extent(scope, impact)}</Text>
  </Card>
);

function extent(scope: Target['scope'], impact?: Impact) {
  if (scope === 'enrollment') return 'One enrollment';
  return impact ? `${countText(impact.players, 'player')} · ${countText(impact.plans, 'plan')}` : '–';
}
