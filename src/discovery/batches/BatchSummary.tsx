import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { type PublicBatch } from '@/core/api/records/batch';
import { academyPictureUrl } from '@/core/domain/academyViews';
import { type BatchRelationship } from '@/core/domain/batchRelationship';
import { formatBatchLevel, formatBatchSport } from '@/core/domain/batchTexts';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { RelationshipRow } from './RelationshipRow';

type BatchSummaryProps = { academy: Academy; batch: PublicBatch; relationship: BatchRelationship };

/** The academy's picture, and over its foot what the batch is. */
export function BatchSummary({ academy, batch, relationship }: BatchSummaryProps) {
  const picture = academyPictureUrl(academy);
  const aspectRatio = useAspectRatio(picture);
  return (
    <View>
      <View style={styles.frame}>
        <View style={{ aspectRatio }} />
        <ImageBackground
          source={picture ? { uri: picture } : undefined}
          style={[StyleSheet.absoluteFill, styles.picture]}
          imageStyle={styles.image}
        >
          <LinearGradient colors={['#08100D66', '#08100D99', colors.background]} style={StyleSheet.absoluteFill} />
          <Text numberOfLines={2} style={styles.academy}>
            {academy.name}
          </Text>
          <LabelText>TRAINING AT</LabelText>
        </ImageBackground>
      </View>
      <Card style={styles.card}>
        <View style={styles.tags}>
          <Tag look="accent">{formatBatchSport(batch)}</Tag>
          <Tag>{formatBatchLevel(batch)}</Tag>
        </View>
        <HeadingText>{batch.name}</HeadingText>
        <Text style={styles.access}>{batch.attendance_mode === 'open' ? 'OPEN ACCESS' : 'ASSIGNMENT-BASED'}</Text>
        <View style={styles.ruled}>
          <RelationshipRow {...relationship} />
        </View>
      </Card>
    </View>
  );
}

/** Of the picture itself, once it is known. */
function useAspectRatio(uri?: string) {
  const [measured, setMeasured] = useState<{ uri: string; ratio: number }>();

  useEffect(() => {
    if (!uri) return;
    const measure = (width: number, height: number) =>
      width > 0 && height > 0 && setMeasured({ uri, ratio: width / height });
    Image.getSize(uri, measure, () => undefined);
  }, [uri]);

  return measured && measured.uri === uri ? measured.ratio : 16 / 9;
}

const styles = StyleSheet.create({
  // To both edges of the screen.
  frame: { minHeight: 190, marginHorizontal: -spacing.lg, marginTop: -spacing.lg },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xxxl,
    backgroundColor: colors.card,
  },
  image: { width: 'auto', height: 'auto' },
  academy: {
    color: colors.text,
    fontFamily: fonts.display,
    fontSize: 25,
    lineHeight: 30,
    letterSpacing: -0.8,
    textAlign: 'center',
  },
  card: { gap: spacing.md, marginTop: -spacing.huge },
  tags: { flexDirection: 'row', gap: spacing.sm },
  access: { color: colors.textSoft, fontFamily: fonts.bodyBold, fontSize: 11, letterSpacing: 1 },
  ruled: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
