import { Pressable, StyleSheet, View } from 'react-native';

import { type PublicBatch } from '@/core/api/records/batch';
import { formatVenueAddress, formatVenueName } from '@/core/domain/batchTexts';
import { positionOf } from '@/core/domain/positionOf';
import { openLink } from '@/platform/links';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { buildStaticMapUrl, directionsUrl, mapCopyrightUrl } from './maps';

const open = (url: string) => () => void openLink(url).catch(() => undefined);

export function VenueCard({ venue }: Pick<PublicBatch, 'venue'>) {
  const position = positionOf(venue);
  return (
    <View style={styles.card}>
      <Picture source={position && buildStaticMapUrl(position)} />
      {position && <View style={[StyleSheet.absoluteFill, styles.shade]} />}
      {position && <Icon name="map-marker" size={38} color={colors.lime} style={styles.pin} />}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {formatVenueName(venue)}
        </Text>
        <Text numberOfLines={3} style={styles.address}>
          {formatVenueAddress(venue)}
        </Text>
        {position && (
          <DimmingPressable
            role="link"
            onPress={open(directionsUrl(position))}
            pressedOpacity={0.82}
            style={styles.directions}
          >
            <Icon name="directions" size={18} color={colors.black} />
            <Text style={styles.label}>DIRECTIONS</Text>
          </DimmingPressable>
        )}
      </View>
      {position && (
        <Pressable
          role="link"
          aria-label="OpenStreetMap copyright and license"
          onPress={open(mapCopyrightUrl)}
          style={styles.attribution}
        >
          <Text style={styles.small}>© OpenStreetMap contributors</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 188,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.card,
    overflow: 'hidden',
  },
  shade: { backgroundColor: '#08100DB3' },
  // Its tip lies at 76 % and 36 %.
  pin: { position: 'absolute', left: '76%', top: '36%', marginLeft: -19, marginTop: -36 },
  texts: { width: '75%', gap: spacing.xs, padding: spacing.lg },
  name: { color: colors.text, fontFamily: fonts.heading, fontSize: 17, lineHeight: 22 },
  address: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 18 },
  directions: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.sm,
    minHeight: 44,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.sm,
    backgroundColor: colors.lime,
  },
  label: { color: colors.black, fontFamily: fonts.heading, fontSize: 12, letterSpacing: 1.1 },
  attribution: {
    position: 'absolute',
    right: spacing.sm,
    bottom: 0,
    justifyContent: 'flex-end',
    minHeight: 44,
    paddingBottom: 6,
  },
  small: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 9, lineHeight: 12 },
});
