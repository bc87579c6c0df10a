import { useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { resolveMediaUrl } from '@/core/config';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { IconButton } from '@/ui/button/IconButton';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { Tag } from '@/ui/card/Tag';
import { getAcademyBackgroundSource } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { textLooks } from '@/ui/text/textLooks';
import { colors, screen, spacing } from '@/ui/theme/theme';

import { BackgroundPreview } from './BackgroundPreview';
import { type Partner } from './partner';

type CoachIdentityHeroProps = {
  partner: Partner;
  photo?: string | null;
  isPhotoBusy: boolean;
  onEditPhoto: () => void;
};

/** Who is signed in, before the picture of the academy. */
export function CoachIdentityHero({ partner, photo, isPhotoBusy, onEditPhoto }: CoachIdentityHeroProps) {
  const { workspace, hasWorkspace, name, contact, roleLabel } = partner;
  const width = Math.min(useWindowDimensions().width, screen.maxWidth);
  const [isPreviewOpen, setIsPreviewOpen] = useState(false);
  const background = resolveMediaUrl(workspace?.background_image_url);

  return (
    <>
      <View style={[styles.band, { minHeight: (width * 9) / 16 }]}>
        {hasWorkspace && <Picture source={getAcademyBackgroundSource(background)} />}
        <View style={[StyleSheet.absoluteFill, hasWorkspace ? styles.darkScrim : styles.lightScrim]} />
        {background && (
          <DimmingPressable
            aria-label="Preview academy background image"
            onPress={() => setIsPreviewOpen(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View>
          <ProfileAvatar
            name={name}
            profileImageUrl={photo}
            size={76}
            nameless="KV"
            containerStyle={styles.avatar}
            textStyle={[textLooks.figure, styles.initials]}
          />
          <IconButton
            label={photo ? 'Update profile image' : 'Add profile image'}
            aria-busy={isPhotoBusy}
            onPress={onEditPhoto}
            style={styles.edit}
          >
            <View style={styles.pencil}>
              {isPhotoBusy ? (
                <ActivityIndicator size="small" color={colors.black} />
              ) : (
                <Icon name="pencil" size={16} color={colors.black} />
              )}
            </View>
          </IconButton>
        </View>
        <HeadingText numberOfLines={2} style={styles.centred}>
          {name}
        </HeadingText>
        <View style={styles.tags}>
          <Tag tone="accent">{roleLabel}</Tag>
          <Tag icon="circle-medium">{hasWorkspace ? 'Active' : 'Independent'}</Tag>
        </View>
        {contact ? (
          <Text numberOfLines={1} look="cardText" style={styles.centred}>
            {contact}
          </Text>
        ) : null}
      </View>
      <BackgroundPreview visible={isPreviewOpen} source={background} onClose={() => setIsPreviewOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    marginHorizontal: -spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  darkScrim: { backgroundColor: '#030604B3', pointerEvents: 'none' },
  lightScrim: { backgroundColor: '#03060433', pointerEvents: 'none' },
  avatar: { borderWidth: 2, borderColor: colors.lime },
  initials: { color: colors.lime },
  edit: { position: 'absolute', right: -spacing.md, bottom: -spacing.md },
  pencil: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: colors.lime,
  },
  centred: { textAlign: 'center' },
  tags: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm, maxWidth: '100%' },
});
