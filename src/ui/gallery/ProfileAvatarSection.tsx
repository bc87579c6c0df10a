/*
 * Shows the avatar with a working photo, a failing one and none, then in other sizes and shapes.
 * Names range from empty to very long, since an avatar without a picture has just the name to go
 * by. The square ones come with and without a photo, so that the badge can be checked on both.
 */
import { StyleSheet, View } from 'react-native';

import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { StackRow } from '@/ui/card/StackRow';
import { Text } from '@/ui/text/Text';
import { colors, fonts } from '@/ui/theme/theme';

import { broken, photo } from './pictures';
import { Sample } from './Sample';

export const ProfileAvatarSection = () => (
  <>
    <Sample name="With a photo, without one, with one that fails to load">
      <StackRow>
        <ProfileAvatar name="Meera Iyer" profileImageUrl={photo} />
        <ProfileAvatar name="Venkata Satyanarayana Subramaniam" />
        <ProfileAvatar name="Asha" profileImageUrl={broken} />
        <ProfileAvatar name="" />
      </StackRow>
    </Sample>
    <Sample name="Other sizes and shapes, with a badge">
      <StackRow>
        <ProfileAvatar name="Dev Rao" size={38} profileImageUrl={photo} />
        <ProfileAvatar name="Dev Rao" size={68} textStyle={styles.large} />
        <ProfileAvatar name="Dev Rao" size={52} profileImageUrl={photo} containerStyle={styles.square}>
          <Minor />
        </ProfileAvatar>
        <ProfileAvatar name="Dev Rao" size={52} containerStyle={styles.square}>
          <Minor />
        </ProfileAvatar>
      </StackRow>
    </Sample>
  </>
);

/**
 * Declared below its use, which works because it is read only at rendering, after the whole module
 * has run.
 */
const Minor = () => (
  <View style={styles.badge}>
    <Text style={styles.minor}>MINOR</Text>
  </View>
);

/**
 * The badge is positioned absolutely, so it lies over the lower left corner and takes no room from
 * the avatar's content.
 */
const styles = StyleSheet.create({
  large: { fontSize: 22 },
  square: { borderWidth: 1.5, borderColor: colors.lime, borderRadius: 11 },
  badge: { position: 'absolute', left: 0, bottom: 0, paddingHorizontal: 4, backgroundColor: colors.lime },
  minor: { color: colors.black, fontFamily: fonts.bodyBold, fontSize: 8 },
});
