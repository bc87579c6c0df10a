/*
 * Shows a legal document from its data: title and date in the header, then the version, the
 * introduction, the sections and a button that writes to the legal contact. The terms and the
 * privacy notice both come through here and differ only in the data passed in, so a change of
 * layout reaches both. Nothing is loaded or kept in state.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { LEGAL_CONTACT_EMAIL } from '@/core/legal';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { openLink } from '@/platform/links';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { KevrandoScrollView } from '@/ui/screen/KevrandoScrollView';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { colors, screen, spacing } from '@/ui/theme/theme';

import { type LegalDocument, type LegalSection } from './legalDocument';

export function LegalDocumentScreen({ document }: { document: LegalDocument }) {
  const router = useRouter();
  // The registration and the player's legal menu both send their own path as `from`, whichever of
  // the two documents they open. It decides where the back button leads, with '/sign-in' handed
  // over beside it.
  const { from } = useRouteParams('/terms-and-conditions');
  // Paragraphs and section titles serve as their own keys, so two alike in one list would clash.
  // When the mail link cannot be opened, the rejection is swallowed and the press has no effect.
  return (
    <SafeAreaView style={styles.screen}>
      <ScreenHeader
        title={document.title}
        subtitle={`Effective ${document.effectiveDate}`}
        onBack={() => navigateBack(router, from, '/sign-in')}
      />
      <KevrandoScrollView contentContainerStyle={styles.content}>
        <Card style={styles.version}>
          <Icon name="file-document-check-outline" size={26} color={colors.lime} />
          <View>
            <LabelText>CURRENT VERSION</LabelText>
            <BodyText>{document.version}</BodyText>
          </View>
        </Card>
        {document.introduction.map((paragraph) => (
          <BodyText key={paragraph}>{paragraph}</BodyText>
        ))}
        {document.sections.map((section) => (
          <Section key={section.title} {...section} />
        ))}
        <Button
          role="link"
          tone="outline"
          icon="email-outline"
          onPress={() => openLink(`mailto:${LEGAL_CONTACT_EMAIL}`).catch(() => undefined)}
        >
          CONTACT KEVRANDO
        </Button>
      </KevrandoScrollView>
    </SafeAreaView>
  );
}

/**
 * A section may leave out paragraphs or bullets; the empty defaults let both loops run regardless.
 * With both given, the paragraphs come first, whatever their order in the data.
 */
const Section = ({ title, paragraphs = [], bullets = [] }: LegalSection) => (
  <View style={styles.section}>
    <HeadingText look="sectionTitle">{title}</HeadingText>
    {paragraphs.map((paragraph) => (
      <BodyText key={paragraph}>{paragraph}</BodyText>
    ))}
    {bullets.map((bullet) => (
      <View key={bullet} style={styles.bullet}>
        <View style={styles.dot} />
        <BodyText style={styles.bulletText}>{bullet}</BodyText>
      </View>
    ))}
  </View>
);

/**
 * The dot is a circle because its radius of 3 is half its side of 6, and its top margin lowers it
 * towards the middle of the first line. The flex of the bullet's text makes long text wrap beside
 * the dot instead of running out of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: {
    width: '100%',
    maxWidth: screen.maxWidth,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    paddingBottom: spacing.huge,
  },
  version: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  section: {
    gap: spacing.md,
    paddingTop: spacing.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  bullet: { flexDirection: 'row', gap: spacing.md },
  dot: { width: 6, height: 6, marginTop: 8, borderRadius: 3, backgroundColor: colors.lime },
  bulletText: { flex: 1 },
});
