import { StyleSheet } from 'react-native';

import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { FormError } from '@/ui/form/FormError';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { colors, spacing } from '@/ui/theme/theme';

import { SupportImagePicker } from './SupportImagePicker';
import { type usePhotoSending } from './usePhotoSending';

type TicketCreatedProps = { sending: ReturnType<typeof usePhotoSending>; onOpen: () => void };

/** The ticket is there, and its photos are on their way or have failed. */
export function TicketCreated({ sending, onOpen }: TicketCreatedProps) {
  const { photos, room, change, isRunning, error, retry } = sending;
  const hasPhotos = photos.length > 0;
  return (
    <AppScreen
      header={<ScreenHeader title="TICKET CREATED" subtitle="Your message is already safely with Kevrando Support" />}
    >
      <Card style={styles.card}>
        <Icon name="ticket-confirmation-outline" size={36} color={colors.lime} />
        <HeadingText>The ticket was not lost</HeadingText>
        {hasPhotos && (
          <BodyText>
            Only the images below still need to be uploaded. You can retry or open the ticket without them.
          </BodyText>
        )}
        <SupportImagePicker photos={photos} most={room} disabled={isRunning} onChange={change} />
        <FormError>{error}</FormError>
        {hasPhotos && (
          <Button icon="backup-restore" loading={isRunning} loadingLabel="UPLOADING…" onPress={retry}>
            RETRY IMAGE UPLOAD
          </Button>
        )}
        <Button tone="outline" icon="arrow-right" onPress={onOpen}>
          {hasPhotos ? 'OPEN TICKET WITHOUT IMAGES' : 'OPEN TICKET'}
        </Button>
      </Card>
    </AppScreen>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.lg, padding: spacing.xl } });
