import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { TextLink } from '@/ui/button/TextLink';
import { Text } from '@/ui/text/Text';
import { colors, fonts, spacing } from '@/ui/theme/theme';

import { Checkbox } from './Checkbox';

type LegalConsentRowProps = { checked: boolean; onChange: (checked: boolean) => void };

export function LegalConsentRow({ checked, onChange }: LegalConsentRowProps) {
  const router = useRouter();
  const toggle = () => onChange(!checked);
  const read = (pathname: '/terms-and-conditions' | '/privacy-policy') =>
    openRoute(router, { pathname, params: { from: '/register' } });
  return (
    <View style={styles.row}>
      <Checkbox label="Accept the Terms and acknowledge the Privacy Notice" checked={checked} onPress={toggle} />
      <View style={styles.texts}>
        <Text role="checkbox" aria-checked={checked} onPress={toggle} style={styles.declaration}>
          I agree to the current Terms & Conditions and acknowledge the Privacy Notice.
        </Text>
        <View style={styles.links}>
          <TextLink onPress={() => read('/terms-and-conditions')}>Read Terms</TextLink>
          <Text aria-hidden style={styles.divider}>
            •
          </Text>
          <TextLink onPress={() => read('/privacy-policy')}>Read Privacy Notice</TextLink>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1, gap: spacing.sm },
  declaration: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm, rowGap: spacing.md },
  divider: { color: colors.muted, lineHeight: 22 },
});
