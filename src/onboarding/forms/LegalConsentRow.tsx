import { useRouter } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { Icon } from '@/ui/Icon';
import { Text } from '@/ui/Text';
import { colors, fonts, spacing } from '@/ui/theme';

const params = { from: '/register' };

type LegalConsentRowProps = { checked: boolean; onChange: (checked: boolean) => void };

export function LegalConsentRow({ checked, onChange }: LegalConsentRowProps) {
  const router = useRouter();
  const toggle = () => onChange(!checked);
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={checked}
        aria-label="Accept the Terms and acknowledge the Privacy Notice"
        hitSlop={6}
        onPress={toggle}
        style={[styles.box, checked && styles.checked]}
      >
        {checked && <Icon name="check" size={18} color={colors.black} />}
      </Pressable>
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
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 1.5,
    borderColor: colors.muted,
    borderRadius: 6,
  },
  checked: { borderColor: colors.lime, backgroundColor: colors.lime },
  texts: { flex: 1, gap: spacing.sm },
  declaration: { color: colors.textSoft, fontFamily: fonts.body, fontSize: 13, lineHeight: 19 },
  links: { color: colors.muted, fontFamily: fonts.body, fontSize: 13, lineHeight: 22 },
  link: { color: colors.lime, fontFamily: fonts.heading },
});
