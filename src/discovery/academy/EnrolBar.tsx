import { StyleSheet, View } from 'react-native';

import { type PlanView } from '@/core/domain/academyViews';
import { type Route } from '@/core/navigation/routes';
import { Button } from '@/ui/button/Button';
import { ActionBar } from '@/ui/screen/ActionBar';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type EnrolBarProps = { plan: PlanView; label: string; href: Route };

export const EnrolBar = ({ plan, label, href }: EnrolBarProps) => (
  <ActionBar>
    <View style={styles.content}>
      <View style={styles.texts}>
        <LabelText color="muted">Selected plan</LabelText>
        <Text numberOfLines={1} look="sectionTitle">
          {plan.price}
          <Text look="caption">{` / ${plan.sessionCount} Sessions`}</Text>
        </Text>
      </View>
      <Button icon="lightning-bolt-outline" href={href}>
        {label}
      </Button>
    </View>
  </ActionBar>
);

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
