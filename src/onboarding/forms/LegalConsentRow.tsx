/*
 * Asks for consent to the legal documents and offers them for reading. The parent holds the
 * answer: the box and the sentence beside it both report a press through the same function, and
 * the new state comes back as a prop. The two links stand outside the pressable sentence, so
 * opening a document leaves the consent as it is.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { Text } from '@/ui/Text';
import { colors, fonts, spacing } from '@/ui/theme';

import { Checkbox } from './Checkbox';

/**
 * Goes along with both links; LegalDocumentScreen reads it and hands it to navigateBack, so that
 * the way back leads to the registration.
 */
const params = { from: '/register' };

type LegalConsentRowProps = { checked: boolean; onChange: (checked: boolean) => void };

export function LegalConsentRow({ checked, onChange }: LegalConsentRowProps) {
  const router = useRouter();
  // Reports the opposite of the current prop and keeps nothing itself: the tick stays as it was
  // until the parent passes the new value.
  const toggle = () => onChange(!checked);
  return (
    <View style={styles.row}>
      <Checkbox label="Accept the Terms and acknowledge the Privacy Notice" checked={checked} onPress={toggle} />
      <View style={styles.texts}>
        <Text role="checkbox" aria-checked={checked} onPress={toggle} style={styles.declaration}>
          I agree to the current Terms & Conditions and acknowledge the Privacy Notice.
        </Text>
        <Text style={styles.links}>
          <Text
            role="link"
            onPress={() => openRoute(router, { pathname: '/terms-and-conditions', params })}
            style={styles.link}
          >
            Read Terms
          </Text>
          {'  •  '}
          <Text
            role="link"
            onPress={() => openRoute(router, { pathname: '/privacy-policy', params })}
            style={styles.link}
          >
            Read Privacy Notice
          </Text>
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1, gap: spacing.sm },
  declaration: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
  links: { color: colors.muted, fontFamily: fonts.body, fontSize: 13, lineHeight: 22 },
  link: { color: colors.lime, fontFamily: fonts.heading },
});
