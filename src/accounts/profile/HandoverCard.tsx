/*
 * Shows the offer that handoverOf works out for a player as one pressable card. All texts and the
 * route come in as props, so the card decides nothing itself. ProfileScreen renders it only when
 * handoverOf returns something, which is why the props type leaves out undefined. The label names
 * the card as a whole and differs from the short action text shown.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { type handoverOf } from './handover';

/** The way of a grown-up player to a login of their own. */
export function HandoverCard({ title, body, action, label, href }: NonNullable<ReturnType<typeof handoverOf>>) {
  const router = useRouter();
  return (
    <PressableCard aria-label={label} onPress={() => openRoute(router, href)} style={styles.card}>
      <Icon name="account-key-outline" size={26} color={colors.lime} />
      <View style={styles.texts}>
        <Text look="cardTitle">{title}</Text>
        <Text look="cardText">{body}</Text>
        <View style={styles.action}>
          <Text look="action">{action}</Text>
          <Icon name="chevron-right" size={18} color={colors.lime} />
        </View>
      </View>
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: spacing.xs },
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, paddingTop: spacing.xs },
});
