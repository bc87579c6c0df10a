/*
 * Shows a document as a pressable row with a small preview, its name and an icon for what the
 * press does. The reference is resolved to an address first, and if that ends like an image, it is
 * offered as the preview and drawn with the access token of the session. Other documents, and
 * images that fail to load, get a file icon instead.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { useAuth } from '@/core/session/AuthProvider';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

type DocumentRowProps = Pick<ComponentProps<typeof DimmingPressable>, 'role' | 'aria-label'> & {
  /**
   * Kept to one line without shrinking the letters, so a long name is cut off.
   */
  name: string;
  /** Its media reference, or its address on the phone. */
  url: string | null | undefined;
  /** What a press does. */
  icon: IconName;
  onPress: () => void;
};

/** The document of a certificate, which opens in full. */
export function DocumentRow({
  name,
  url,
  icon,
  onPress,
  role,
  'aria-label': label = 'View certificate document',
}: DocumentRowProps) {
  // Undefined without a session; the row is drawn all the same, since only the picture is given
  // the token.
  const accessToken = useAuth().session?.accessToken;
  const address = resolveMediaUrl(url);
  // There is just one candidate, so once it is skipped the file icon takes its place. An address
  // ending in "scan.PNG?v=2" counts as an image, while "scan.pdf" passes undefined and is not
  // tried at all.
  const { picture, skip } = useFirstThatLoads([address && isImageDocument(address) ? address : undefined]);
  return (
    <DimmingPressable role={role} aria-label={label} onPress={onPress} style={styles.row}>
      <View style={styles.preview}>
        {picture ? (
          <Picture source={picture} isPrivate accessToken={accessToken} onError={skip} />
        ) : (
          <Icon name="file-document-outline" size={22} color={colors.lime} />
        )}
      </View>
      <Text look="value" numberOfLines={1} adjustsFontSizeToFit={false} style={styles.name}>
        {name}
      </Text>
      <Icon name={icon} size={20} color={colors.muted} />
    </DimmingPressable>
  );
}

/** By the ending of its address, which a query may follow. */
const isImageDocument = (url: string) => /\.(?:jpe?g|png|webp)(?:\?|$)/i.test(url);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    borderRadius: radius.sm,
  },
  preview: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 42,
    borderRadius: 6,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
  name: { flex: 1 },
});
