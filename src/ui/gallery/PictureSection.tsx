/*
 * Shows the picture component in its two uses: as a backdrop behind other content, with a source
 * that fails among them, and as an image with a size given by its style. Sources double as keys,
 * so the three have to differ.
 */
import { StyleSheet, View } from 'react-native';

import { StackRow } from '@/ui/card/StackRow';
import { getAcademyBackgroundSource, getKevrandoImageSource, LOGO_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { BodyText } from '@/ui/text/BodyText';
import { colors } from '@/ui/theme/theme';

import { broken } from './pictures';
import { Sample } from './Sample';

export const PictureSection = () => (
  <>
    <Sample name="Behind what its frame holds: an academy, a tournament, one that fails">
      <StackRow>
        {[getAcademyBackgroundSource(''), getKevrandoImageSource(''), broken].map((source) => (
          <View key={source} style={styles.frame}>
            <Picture source={source} />
            <BodyText>A text</BodyText>
          </View>
        ))}
      </StackRow>
    </Sample>
    <Sample name="With a size of its own">
      <Picture alt="Kevrando" source={LOGO_SOURCE} style={styles.logo} />
    </Sample>
  </>
);

/**
 * `overflow` cuts the picture to the frame's rounded corners, and `flex` gives the three frames
 * equal widths.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, height: 96, padding: 12, borderRadius: 14, backgroundColor: colors.card, overflow: 'hidden' },
  logo: { width: 64, height: 64 },
});
