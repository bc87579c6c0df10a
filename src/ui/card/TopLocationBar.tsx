import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

type TopLocationBarProps = {
  /** An empty text draws none. */
  eyebrow?: string;
  /** The headline. */
  location: string;
  locationDetail?: string;
  onLocationDetailPress?: () => void;
  avatarUri?: string;
  rightSlot?: ReactNode;
  /** Where there is no `rightSlot`. */
  showLocationIcon?: boolean;
};

/** Who is here, and where. */
export function TopLocationBar({
  eyebrow = 'Current location',
  location,
  locationDetail,
  onLocationDetailPress,
  avatarUri,
  rightSlot,
  showLocationIcon = true,
}: TopLocationBarProps) {
  const { picture, skip } = useFirstThatLoads([avatarUri]);
  const isTall = Boolean(eyebrow && locationDetail);
  const isCentred = !eyebrow && locationDetail;
  return (
    <View style={[styles.bar, isTall && styles.tallBar]}>
      <View style={styles.picture}>
        {picture ? (
          <Picture alt="Profile photo" source={picture} isPrivate onError={skip} />
        ) : (
          <Icon name="account-circle-outline" size={25} color={colors.lime} />
        )}
      </View>
      <View style={[styles.texts, isTall && styles.tallTexts, isCentred && styles.centredTexts]}>
        {eyebrow ? <LabelText style={styles.eyebrow}>{eyebrow}</LabelText> : null}
        <Text numberOfLines={1} minimumFontScale={0.7} style={styles.location}>
          {location}
        </Text>
        {locationDetail ? <LocationDetail text={locationDetail} onPress={onLocationDetailPress} /> : null}
      </View>
      {rightSlot ? (
        <View style={styles.right}>{rightSlot}</View>
      ) : (
        showLocationIcon && (
          <View style={styles.pin}>
            <Icon name="map-marker-outline" size={19} color={colors.textSoft} />
          </View>
        )
      )}
    </View>
  );
}

function LocationDetail({ text, onPress }: { text: string; onPress?: () => void }) {
  const content = (
    <>
      <Icon name="map-marker" size={13} color={colors.lime} />
      <Text numberOfLines={1} style={styles.detailText}>
        {text}
      </Text>
    </>
  );
  if (!onPress) return <View style={styles.detail}>{content}</View>;
  return (
    <DimmingPressable
      aria-label={`Location: ${text}`}
      hitSlop={spacing.lg}
      onPress={onPress}
      pressedOpacity={0.72}
      style={styles.detail}
    >
      {content}
      <Icon name="chevron-right" size={14} color={colors.lime} />
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 54 },
  tallBar: { minHeight: 70 },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 15,
    backgroundColor: colors.surfaceSoft,
    overflow: 'hidden',
  },
  texts: { flex: 1, justifyContent: 'space-between', minWidth: 0, minHeight: 48 },
  tallTexts: { minHeight: 66 },
  centredTexts: { justifyContent: 'center', gap: 2 },
  eyebrow: {
    color: '#C3CFBA',
    fontFamily: fonts.bodyBold,
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 1.4,
    includeFontPadding: false,
  },
  location: {
    color: colors.text,
    fontFamily: fonts.bodyBold,
    fontSize: 16,
    lineHeight: 22,
    letterSpacing: 1.2,
    includeFontPadding: false,
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pin: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: 19,
  },
  detail: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 3, maxWidth: '100%' },
  detailText: {
    flexShrink: 1,
    maxWidth: 187,
    color: colors.lime,
    fontFamily: fonts.bodyBold,
    fontSize: 11,
    lineHeight: 15,
    includeFontPadding: false,
  },
});
