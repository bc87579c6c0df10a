import { countText } from '@/core/format';
import { Card } from '@/ui/card/Card';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';

import { type Impact, type Target } from './adjustment';
import { kickers } from './scopeTexts';

type ScopeHeroProps = { scope: Target['scope']; title: string; impact: Impact };

/** Whose plans are adjusted, and how many there are. */
export const ScopeHero = ({ scope, title, impact }: ScopeHeroProps) => (
  <Card tone="forest">
    <LabelText>{kickers[scope]}</LabelText>
    <HeadingText numberOfLines={2}>{title}</HeadingText>
    <Text look="cardText">
      {scope === 'enrollment'
        ? 'One enrollment'
        : `${countText(impact.players, 'player')} · ${countText(impact.plans, 'plan')}`}
    </Text>
  </Card>
);
