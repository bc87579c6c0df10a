import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { KEVRANDO_HERO_SOURCE, LOGO_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { BodyText } from '@/ui/text/BodyText';
import { fonts, spacing } from '@/ui/theme/theme';

import { HeroBackground } from './HeroBackground';
import { HeroButton, type HeroButtonProps } from './HeroButton';
import { HeroTitle } from './HeroTitle';

const entries: { label: string; variant?: HeroButtonProps['variant']; route: Route }[] = [
  { label: 'LOGIN TO DASHBOARD', route: '/sign-in' },
  { label: 'ACTIVATE STAFF INVITE', variant: 'outline', route: '/staff-activate' },
  { label: 'CREATE COACH ACCOUNT', variant: 'outline', route: { pathname: '/register', params: { role: 'coach' } } },
  { label: 'REGISTER YOUR ACADEMY', variant: 'outline', route: '/register' },
];

export function PartnerWelcomeScreen() {
  const router = useRouter();
  return (
    <HeroBackground source={KEVRANDO_HERO_SOURCE} opacity={0.78}>
      <View style={styles.texts}>
        <View style={styles.disc}>
          <Picture alt="Kevrando" source={LOGO_SOURCE} style={styles.logo} />
        </View>
        <HeroTitle lines={['PARTNER WITH', 'KEVRANDO']} />
        <BodyText style={styles.subtitle}>
          Empowering academy owners and coaches to lead the next generation of athletes.
        </BodyText>
      </View>
      <View style={styles.buttons}>
        {entries.map(({ label, variant, route }) => (
          <PartnerWelcomeButton key={label} label={label} variant={variant} onPress={() => openRoute(router, route)} />
        ))}
      </View>
    </HeroBackground>
  );
}

const PartnerWelcomeButton = (props: Pick<HeroButtonProps, 'label' | 'variant' | 'onPress'>) => (
  <HeroButton {...props} style={styles.button} labelStyle={styles.label} />
);

const styles = StyleSheet.create({
  texts: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', gap: spacing.md, paddingBottom: spacing.xxl },
  disc: {
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: '#4EFF1233',
    borderRadius: 999,
    backgroundColor: '#4EFF121A',
    boxShadow: '0 0 60px 12px #4EFF1233',
  },
  logo: { width: 86, height: 86 },
  subtitle: { maxWidth: 320, textAlign: 'center' },
  buttons: { gap: spacing.md },
  button: { borderWidth: 1.5, borderRadius: 6 },
  label: { fontFamily: fonts.mono, fontSize: 13, letterSpacing: 2.2 },
});
