import { StyleSheet, View } from 'react-native';

import { type Route } from '@/core/navigation/routes';
import { Button } from '@/ui/button/Button';
import { Card, type CardTone } from '@/ui/card/Card';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon, type IconName } from '@/ui/text/Icon';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { LoadingSkeleton } from './LoadingSkeleton';
import { getLoadingSkeletonVariant, isLoadingState, isNoDataState } from './stateTitles';

type StateCardProps = {
  /** Decides the look: "Loading players" is a skeleton, "No players yet" a quiet card in the middle. */
  title: string;
  body?: string;
  icon?: IconName;
  tone?: CardTone;
  /** Without it there is no action. */
  actionLabel?: string;
  actionIcon?: IconName;
  onAction?: () => void;
  /** Opened by the action when there is no `onAction`. */
  actionHref?: Route;
};

/** Stands where a screen's content would be: while it loads, when there is none, when something is in its way. */
export function StateCard({
  title,
  body,
  icon = 'information-outline',
  tone = 'soft',
  actionLabel,
  actionIcon = 'refresh',
  onAction,
  actionHref,
}: StateCardProps) {
  if (isLoadingState(title)) return <LoadingSkeleton variant={getLoadingSkeletonVariant(title)} />;

  const isEmpty = isNoDataState(title);
  const look = isEmpty ? empty : regular;
  return (
    <Card tone={isEmpty ? 'default' : tone} style={look.card}>
      <View style={look.icon}>
        <Icon name={icon} size={isEmpty ? 36 : 24} color={colors.lime} />
      </View>
      <View style={look.texts}>
        <HeadingText style={look.title}>{title}</HeadingText>
        {body ? <BodyText style={look.body}>{body}</BodyText> : null}
      </View>
      {actionLabel ? (
        <Button tone="outline" icon={actionIcon} onPress={onAction} href={actionHref}>
          {actionLabel}
        </Button>
      ) : null}
    </Card>
  );
}

const regular = StyleSheet.create({
  card: { alignItems: 'flex-start', gap: spacing.md },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 46,
    height: 46,
    borderRadius: radius.md,
    backgroundColor: colors.limeMuted,
  },
  texts: { gap: spacing.xs },
  title: { fontSize: 18, lineHeight: 23 },
  body: { fontSize: 13, lineHeight: 19 },
});

const empty = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.sm, padding: spacing.xxl },
  icon: {},
  texts: { alignItems: 'center', gap: spacing.xs },
  title: { fontFamily: fonts.body, fontSize: 19, lineHeight: 24, textAlign: 'center' },
  body: { maxWidth: 260, fontSize: 13, lineHeight: 20, textAlign: 'center' },
});
