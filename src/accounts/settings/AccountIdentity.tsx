/*
 * Shows the photo, name and role of the account, with the photo field as the way to change the
 * picture. It keeps no state: the caller creates the change with its hook, and its busy flag and
 * handlers go straight to the photo field. The initials are handed over as the field's content.
 */
import { StyleSheet, View } from 'react-native';

import { PhotoField } from '@/accounts/shared/PhotoField';
import { type usePortraitChange } from '@/accounts/shared/usePortraitChange';
import { getInitials } from '@/ui/card/initials';
import { HeadingText } from '@/ui/text/HeadingText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type AccountIdentityProps = {
  name: string;
  role: string;
  /**
   * May be null or undefined, as while the account is still loading.
   */
  photo: string | null | undefined;
  change: ReturnType<typeof usePortraitChange>;
};

/** Who is signed in. A press on the photo changes it. */
export const AccountIdentity = ({ name, role, photo, change }: AccountIdentityProps) => (
  <View style={styles.row}>
    <PhotoField
      aria-label="Edit profile picture"
      size={76}
      photos={[photo]}
      profileName={name}
      isWorking={change.isBusy}
      pick={change.pick}
      onPick={change.replace}
      onDelete={change.remove}
    >
      <View style={styles.initials}>
        <Text look="figure" color="black">
          {getInitials(name)}
        </Text>
      </View>
    </PhotoField>
    <View style={styles.texts}>
      <HeadingText numberOfLines={1} adjustsFontSizeToFit={false}>
        {name}
      </HeadingText>
      <Text look="cardText" color="muted">
        {role}
      </Text>
    </View>
  </View>
);

/**
 * The texts take the width left beside the photo; the name is held to one line without shrinking
 * its font.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xl },
  initials: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    backgroundColor: colors.lime,
  },
  texts: { flex: 1, gap: 2 },
});
