import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type PlanView } from '@/core/domain/academyViews';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { ActionBar } from '@/ui/screen/ActionBar';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, screen, spacing } from '@/ui/theme/theme';

type EnrolBarProps = { plan: PlanView; label: string; href: Route };

export function EnrolBar({ plan, label, href }: EnrolBarProps) {
  const router = useRouter();
  return (
    <ActionBar>
      <View style={styles.content}>
        <View style={styles.texts}>
          <LabelText style={styles.caption}>Selected plan</LabelText>
          <Text numberOfLines={1} style={styles.price}>
            {plan.price}
            <Text style={styles.sessions}>{` / ${plan.sessionCount} Sessions`}</Text>
          </Text>
        </View>
        <DimmingPressable onPress={() => openRoute(router, href)} pressedOpacity={0.82} style={styles.button}>
          <Icon name="lightning-bolt-outline" size={19} color={colors.black} />
          <Text style={styles.label}>{label}</Text>
        </DimmingPressable>
      </View>
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  caption: { color: colors.muted },
  price: { color: colors.text, fontFamily: fonts.heading, fontSize: 18, lineHeight: 23 },
  sessions: { color: colors.muted, fontFamily: fonts.body, fontSize: 12 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.sm,
    backgroundColor: colors.lime,
  },
  label: {
    color: colors.black,
    fontFamily: fonts.heading,
    fontSize: 13,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
});
