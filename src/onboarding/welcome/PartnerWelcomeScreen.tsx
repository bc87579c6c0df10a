import { StyleSheet, View } from 'react-native';

import { KEVRANDO_HERO_SOURCE, LOGO_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { HeroBackground } from './HeroBackground';
import { HeroButton } from './HeroButton';
import { HeroTitle } from './HeroTitle';

export const PartnerWelcomeScreen = () => (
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
      <HeroButton href="/sign-in">LOGIN TO DASHBOARD</HeroButton>
      <HeroButton tone="glass" href="/staff-activate">
        ACTIVATE STAFF INVITE
      </HeroButton>
      <HeroButton tone="glass" href={{ pathname: '/register', params: { role: 'coach' } }}>
        CREATE COACH ACCOUNT
      </HeroButton>
      <HeroButton tone="glass" href="/register">
        REGISTER YOUR ACADEMY
      </HeroButton>
    </View>
  </HeroBackground>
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
});
