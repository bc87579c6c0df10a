import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Academy } from '@/core/api/records/academy';
import { type PublicBatch } from '@/core/api/records/batch';
import { academyPictureUrl } from '@/core/domain/academyViews';
import { type BatchRelationship } from '@/core/domain/batchRelationship';
import { formatBatchLevel, formatBatchSport } from '@/core/domain/batchTexts';
import { Card } from '@/ui/card/Card';
import { Tag } from '@/ui/card/Tag';
import { Picture } from '@/ui/picture/Picture';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { RelationshipRow } from './RelationshipRow';

type BatchSummaryProps = { academy: Academy; batch: PublicBatch; relationship: BatchRelationship };

/** The academy's picture, and over its foot what the batch is. */
export function BatchSummary({ academy, batch, relationship }: BatchSummaryProps) {
  const picture = academyPictureUrl(academy);
  const { aspectRatio, measure } = useAspectRatio(picture);
  return (
    <View>
      <View style={styles.banner}>
        <View style={{ aspectRatio }} />
        <Picture source={picture} onLoad={measure} />
        <LinearGradient colors={['#08100D66', '#08100D99', colors.background]} style={styles.texts}>
          <Text numberOfLines={2} look="figure" style={styles.academy}>
            {academy.name}
          </Text>
          <LabelText>TRAINING AT</LabelText>
        </LinearGradient>
      </View>
      <Card style={styles.card}>
        <View style={styles.tags}>
          <Tag tone="accent">{formatBatchSport(batch)}</Tag>
          <Tag>{formatBatchLevel(batch)}</Tag>
        </View>
        <HeadingText>{batch.name}</HeadingText>
        <Text look="label" color="textSoft">
          {batch.attendance_mode === 'open' ? 'OPEN ACCESS' : 'ASSIGNMENT-BASED'}
        </Text>
        <View style={styles.ruled}>
          <RelationshipRow {...relationship} />
        </View>
      </Card>
    </View>
  );
}

/** Of the picture itself, once it is known. */
function useAspectRatio(uri?: string) {
  const [measured, setMeasured] = useState<{ uri?: string; ratio: number }>();
  const isMeasured = measured?.uri === uri;
  return {
    aspectRatio: measured && isMeasured ? measured.ratio : 16 / 9,
    /** Only once: a phone loads the picture anew for each size of its frame, and then rounds its sides differently. */
    measure: ({ width, height }: { width: number; height: number }) => {
      if (!isMeasured && width > 0 && height > 0) setMeasured({ uri, ratio: width / height });
    },
  };
}

const styles = StyleSheet.create({
  banner: {
    minHeight: 190,
    // To both edges of the screen.
    marginHorizontal: -spacing.lg,
    marginTop: -spacing.lg,
    backgroundColor: colors.card,
  },
  texts: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.xxxl,
  },
  academy: { textAlign: 'center' },
  card: { gap: spacing.md, marginTop: -spacing.huge },
  tags: { flexDirection: 'row', gap: spacing.sm },
  ruled: { paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
});
