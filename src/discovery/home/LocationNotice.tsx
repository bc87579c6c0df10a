import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { ItemRow } from '@/ui/card/ItemRow';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';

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

type LocationNoticeProps = {
  kind: LocationNoticeKind;
  /** The phone is looking for its place again. */
  isBusy: boolean;
  onPress: () => void;
};

export function LocationNotice({ kind, isBusy, onPress }: LocationNoticeProps) {
  const { title, body, button, label } = notices[kind];
  return (
    <Card>
      <ItemRow
        lead={<Icon name="map-marker-off-outline" size={24} color={colors.lime} />}
        title={title}
        note={<Text look="caption">{body}</Text>}
      >
        <Button small tone="outline" aria-label={label} disabled={isBusy} onPress={onPress}>
          {button}
        </Button>
      </ItemRow>
    </Card>
  );
}
