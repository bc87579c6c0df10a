/*
 * Binds a photo picker to the photo and the name in the minor's form. A picked photo goes into the
 * form, deleting puts undefined there, and the profile name reads "New player" as long as no name
 * is entered.
 */
import { PhotoField } from '@/accounts/shared/PhotoField';
import { type Fields, useField } from '@/core/data/useFields';
import { pickPlayerProfilePhoto } from '@/core/device/playerPhotos';
import { Icon } from '@/ui/text/Icon';
import { colors } from '@/ui/theme/theme';

import { type MinorForm } from './minorForm';

type MinorPhotoProps = { fields: Fields<MinorForm>; say: () => void };

/** Stays on this phone, until the minor is linked and after. */
export function MinorPhoto({ fields, say }: MinorPhotoProps) {
  const [photo, setPhoto] = useField(fields.photo);
  const [fullName] = useField(fields.fullName);
  return (
    <PhotoField
      aria-label="Upload minor photo"
      photos={[photo]}
      profileName={fullName || 'New player'}
      pick={(source) => {
        // Runs before the picker opens, so also for an attempt that brings no photo.
        say();
        return pickPlayerProfilePhoto(source);
      }}
      onPick={setPhoto}
      onDelete={() => setPhoto(undefined)}
    >
      <Icon name="account-outline" size={40} color={colors.muted} />
    </PhotoField>
  );
}
