import { Pressable, StyleSheet, View } from 'react-native';

import { type PublicBatch } from '@/core/api/records/batch';
import { formatVenueAddress, formatVenueName } from '@/core/domain/batchTexts';
import { positionOf } from '@/core/domain/positionOf';
import { openLink } from '@/platform/links';
import { Button } from '@/ui/button/Button';
import { Picture } from '@/ui/picture/Picture';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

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
        <Text numberOfLines={2} look="sectionTitle">
          {formatVenueName(venue)}
        </Text>
        <Text numberOfLines={3} look="cardText">
          {formatVenueAddress(venue)}
        </Text>
        {position && (
          <Button small role="link" icon="directions" onPress={open(directionsUrl(position))} style={styles.directions}>
            DIRECTIONS
          </Button>
        )}
      </View>
      {position && (
        <Pressable
          role="link"
          aria-label="OpenStreetMap copyright and license"
          onPress={open(mapCopyrightUrl)}
          style={styles.attribution}
        >
          <Text look="caption" color="textSoft">
            © OpenStreetMap contributors
          </Text>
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
  directions: { alignSelf: 'flex-start', marginTop: spacing.sm },
  attribution: {
    position: 'absolute',
    right: spacing.sm,
    bottom: 0,
    justifyContent: 'flex-end',
    minHeight: 44,
    paddingBottom: 6,
  },
});
