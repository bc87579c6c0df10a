import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors, radius, screen, spacing } from '@/ui/theme/theme';

import { SkeletonBlock } from './SkeletonBlock';
import { type SkeletonVariant } from './stateTitles';

type LoadingSkeletonProps = {
  variant?: SkeletonVariant;
  /** How many items are repeated. */
  count?: number;
  style?: StyleProp<ViewStyle>;
};

/** A shimmering placeholder in the rough shape of what is loading. */
export function LoadingSkeleton({ variant = 'list', count, style }: LoadingSkeletonProps) {
  return (
    <View style={[styles.column, style]} accessible role="progressbar" aria-label="Loading content">
      {layouts[variant](count ?? (variant === 'cards' ? 2 : 3))}
    </View>
  );
}

const layouts: Record<SkeletonVariant, (count: number) => ReactNode> = {
  dashboard: (count) => (
    <>
      <SkeletonBlock style={shapes.heading} />
      <View style={styles.metrics}>{repeat(3, <SkeletonBlock style={shapes.metric} />)}</View>
      {repeat(
        count,
        <View style={styles.card}>
          <View style={styles.cardHeader}>
            <Person line="shortLine" />
          </View>
          <SkeletonBlock style={shapes.widePanel} />
        </View>,
      )}
    </>
  ),
  profile: (count) => (
    <>
      <View style={styles.hero}>
        <SkeletonBlock style={shapes.profileAvatar} />
        <SkeletonBlock style={shapes.profileName} />
        <SkeletonBlock style={shapes.profileMeta} />
      </View>
      <View style={styles.card}>
        {repeat(
          count,
          <View style={styles.listRow}>
            <Person line="shortLine" />
          </View>,
        )}
      </View>
    </>
  ),
  form: (count) => (
    <View style={styles.card}>
      <SkeletonBlock style={shapes.heading} />
      {repeat(
        count,
        <View style={styles.field}>
          <SkeletonBlock style={shapes.label} />
          <SkeletonBlock style={shapes.input} />
        </View>,
      )}
      <SkeletonBlock style={shapes.button} />
    </View>
  ),
  detail: () => (
    <>
      <SkeletonBlock style={shapes.hero} />
      <View style={styles.card}>
        <SkeletonBlock style={shapes.heading} />
        <SkeletonBlock style={shapes.line} />
        <SkeletonBlock style={shapes.longLine} />
        <View style={styles.panels}>{repeat(2, <SkeletonBlock style={shapes.splitPanel} />)}</View>
      </View>
    </>
  ),
  cards: (count) =>
    repeat(
      count,
      <View style={styles.card}>
        <View style={styles.cardHeader}>
          <Person line="shortLine" />
          <SkeletonBlock style={shapes.pill} />
        </View>
        <SkeletonBlock style={shapes.widePanel} />
        <SkeletonBlock style={shapes.longLine} />
      </View>,
    ),
  list: (count) => (
    <View style={styles.card}>
      {repeat(
        count,
        <View style={styles.listRow}>
          <Person line="line" />
          <SkeletonBlock style={shapes.pill} />
        </View>,
      )}
    </View>
  ),
};

const repeat = (count: number, item: ReactNode) =>
  Array.from({ length: count }, (_, index) => <Fragment key={index}>{item}</Fragment>);

function Person({ line }: { line: 'line' | 'shortLine' }) {
  return (
    <>
      <SkeletonBlock style={shapes.avatar} />
      <View style={styles.copy}>
        <SkeletonBlock style={shapes.title} />
        <SkeletonBlock style={shapes[line]} />
      </View>
    </>
  );
}

const shapes = StyleSheet.create({
  heading: { width: '44%', height: 22 },
  title: { width: '64%', height: 17 },
  label: { width: '30%', height: 12 },
  line: { width: '72%', height: 12 },
  longLine: { width: '88%', height: 12 },
  shortLine: { width: '42%', height: 11 },
  avatar: { width: 48, height: 48, borderRadius: radius.md },
  pill: { width: 58, height: 24, borderRadius: 12 },
  widePanel: { width: '100%', height: 72, borderRadius: radius.md },
  metric: { flex: 1, height: 82, borderRadius: radius.md },
  profileAvatar: { width: 112, height: 112, borderRadius: 56 },
  profileName: { width: 180, height: 26 },
  profileMeta: { width: 96, height: 14 },
  input: { width: '100%', height: 58 },
  button: { width: '100%', height: 52 },
  hero: { width: '100%', height: 180, borderRadius: radius.md },
  splitPanel: { flex: 1, height: 76 },
});

const styles = StyleSheet.create({
  column: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
    pointerEvents: 'none',
  },
  card: {
    width: '100%',
    gap: spacing.lg,
    padding: spacing.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.card,
  },
  cardHeader: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  listRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 72,
    paddingVertical: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  copy: { flex: 1, gap: spacing.sm },
  metrics: { flexDirection: 'row', gap: spacing.sm },
  panels: { flexDirection: 'row', gap: spacing.md },
  field: { gap: spacing.sm },
  hero: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
});
