import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Card } from '@/ui/card/Card';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, fonts, radius, spacing } from '@/ui/theme/theme';

import { type LocationNoticeKind } from './playerLocation';

const notices: Record<LocationNoticeKind, { title: string; body: string; button: string; label: string }> = {
  'permission-request': {
    title: 'Use your location',
    body: 'Allow access to see nearby academies and distance.',
    button: 'ENABLE',
    label: 'Enable location access',
  },
  'permission-settings': {
    title: 'Location permission is blocked',
    body: 'Allow location for Kevrando from your device settings.',
    button: 'SETTINGS',
    label: 'Open Kevrando location settings',
  },
  'services-disabled': {
    title: 'Device location is off',
    body: 'Turn on Location Services to see nearby academies and distance.',
    button: 'TURN ON',
    label: 'Turn on device location',
  },
  retry: {
    title: 'Location unavailable',
    body: 'We could not get your location. Check your connection and try again.',
    button: 'RETRY',
    label: 'Retry current location',
  },
};

export function LocationNotice({ kind, onPress }: { kind: LocationNoticeKind; onPress: () => void }) {
  const { title, body, button, label } = notices[kind];
  return (
    <Card style={styles.card}>
      <Icon name="map-marker-off-outline" size={24} color={colors.lime} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.body}>{body}</Text>
      </View>
      <DimmingPressable aria-label={label} hitSlop={6} onPress={onPress} style={styles.button}>
        <Text style={styles.label}>{button}</Text>
      </DimmingPressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  title: { color: colors.text, fontFamily: fonts.heading, fontSize: 14, lineHeight: 19 },
  body: { color: colors.muted, fontFamily: fonts.body, fontSize: 12, lineHeight: 17 },
  button: {
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.lime,
    borderRadius: radius.sm,
  },
  label: { color: colors.lime, fontFamily: fonts.heading, fontSize: 11, letterSpacing: 1 },
});
