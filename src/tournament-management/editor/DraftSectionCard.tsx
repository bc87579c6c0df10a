/*
 * Draws a collapsible card with a pressable header and the fields below it. It keeps no open state
 * itself: the parent passes `isOpen` and answers `onPress`. Closing unmounts the children, so
 * whatever they hold in local state is lost and entered values must live outside them.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { useReveal } from '@/ui/screen/RevealingScrollView';
import { Icon, type IconName } from '@/ui/text/Icon';
import { hasNativeDriver } from '@/ui/theme/platformTraits';
import { colors, spacing } from '@/ui/theme/theme';
import { isMotionReduced } from '@/ui/theme/useReduceMotion';

type DraftSectionCardProps = {
  icon: IconName;
  title: string;
  subtitle: string;
  isOpen: boolean;
  onPress: () => void;
  children: ReactNode;
};

/** One part of the setup, which shows its fields while it is open. */
export function DraftSectionCard({ icon, title, subtitle, isOpen, onPress, children }: DraftSectionCardProps) {
  const color = isOpen ? 'lime' : 'text';
  // The hook gets the title while the card is open and undefined while it is closed. Its ref sits
  // on the whole card, header included.
  const place = useReveal(isOpen ? title : undefined);
  return (
    <Card ref={place} style={[styles.card, isOpen && styles.open]}>
      <DimmingPressable
        aria-label={`${title}, ${isOpen ? 'expanded' : 'collapsed'}`}
        aria-expanded={isOpen}
        onPress={onPress}
        style={styles.header}
      >
        <ItemRow
          lead={
            <View style={[styles.ring, isOpen && styles.open]}>
              <Icon name={icon} size={20} color={colors[color]} />
            </View>
          }
          title={title}
          titleColor={color}
          subtitle={subtitle}
        >
          <Chevron isUp={isOpen} />
        </ItemRow>
      </DimmingPressable>
      {isOpen && <View style={styles.fields}>{children}</View>}
    </Card>
  );
}

function Chevron({ isUp }: { isUp: boolean }) {
  // Made once per chevron and already at its end position, so a card that mounts open shows it
  // turned from the start.
  const [turn] = useState(() => new Animated.Value(isUp ? 1 : 0));
  useEffect(() => {
    // With reduced motion the duration is 0, and the chevron jumps to its new position.
    const run = Animated.timing(turn, {
      toValue: isUp ? 1 : 0,
      duration: isMotionReduced() ? 0 : 280,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    run.start();
    // Pressed twice within 280 ms, the card would otherwise have two timings driving `turn` at
    // once.
    return () => run.stop();
  }, [turn, isUp]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="chevron-down" size={24} color={isUp ? colors.lime : colors.muted} />
    </Animated.View>
  );
}

/**
 * The card has no padding of its own, so the header's press area reaches its edges; header and
 * fields each bring theirs.
 */
const styles = StyleSheet.create({
  card: { gap: 0, padding: 0 },
  open: { borderColor: colors.lime },
  header: { padding: spacing.lg },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 21,
  },
  fields: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
});
