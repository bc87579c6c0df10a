import { type CommissionRule } from '@/core/api/records/finance';
import { Card } from '@/ui/card/Card';
import { IconTile } from '@/ui/card/IconTile';
import { ItemRow } from '@/ui/card/ItemRow';
import { Text } from '@/ui/text/Text';

import { formatCommissionRuleValue, formatDay } from './financeTexts';

function textsFor(rule: CommissionRule | null) {
  if (!rule) {
    return {
      title: 'Default commission applies',
      body: 'No active commission rule is configured for your academy. Future payments will use the platform fallback.',
    };
  }
  const end = rule.effective_to ? `to ${formatDay(rule.effective_to)}` : 'with no end date';
  return {
    title: `${formatCommissionRuleValue(rule)} · ${rule.scope === 'academy' ? 'Academy override' : 'Global default'}`,
    body: `Effective ${formatDay(rule.effective_from)} ${end}. Changes affect future captured payments only.`,
  };
}

/** What Kevrando keeps of each online payment. */
export function CommissionRuleCard({ rule }: { rule: CommissionRule | null }) {
  const { title, body } = textsFor(rule);
  return (
    <Card>
      <ItemRow
        lead={<IconTile icon="percent-outline" />}
        label="CURRENT COMMISSION"
        title={title}
        note={<Text look="caption">{body}</Text>}
      />
    </Card>
  );
}
