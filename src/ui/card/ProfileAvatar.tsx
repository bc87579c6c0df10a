import { type ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { usePlayerPhoto } from '@/core/device/usePlayerPhoto';
import { Picture } from '@/ui/picture/Picture';
import { useFirstThatLoads } from '@/ui/picture/useFirstThatLoads';
import { Text } from '@/ui/text/Text';
import { colors, fonts } from '@/ui/theme/theme';

import { getInitials } from './initials';

type ProfileAvatarProps = {
  name: string;
  /** The media reference of an API record. */
  profileImageUrl?: string | null;
  /** The player whose photo on this device may stand in. */
  playerId?: string | null;
  /** Stands in for the initials of someone without a name. */
  nameless?: string;
  /** In place of those of the first two words. */
  initials?: string;
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Badges over the picture. */
  children?: ReactNode;
};

/** A person's photo: the server's, else this device's, else the initials. */
export function ProfileAvatar({
  name,
  profileImageUrl,
  playerId,
  nameless,
  initials = getInitials(name, nameless),
  size = 48,
  containerStyle,
  imageStyle,
  textStyle,
  children,
}: ProfileAvatarProps) {
  const devicePhoto = usePlayerPhoto(playerId);
  const { picture, skip } = useFirstThatLoads([resolveMediaUrl(profileImageUrl), devicePhoto]);
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View
      style={[styles.container, circle, containerStyle]}
      accessible
      role="img"
      aria-label={`${name} profile photo`.trim()}
    >
      {picture ? (
        <Picture source={picture} isPrivate onError={skip} style={[StyleSheet.absoluteFill, imageStyle]} />
      ) : (
        <Text style={[styles.initials, textStyle]}>{initials}</Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.backgroundRaised,
  },
  initials: { color: colors.lime, fontFamily: fonts.bodyBold, fontSize: 15 },
});
