import { StyleSheet, View } from 'react-native';

import { IS_PARTNER_APP } from '@/core/config';
import { LOGO_SOURCE, WELCOME_SOURCE } from '@/ui/picture/brandImages';
import { Picture } from '@/ui/picture/Picture';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { HeroBackground } from './HeroBackground';
import { HeroButton } from './HeroButton';
import { HeroTitle } from './HeroTitle';
import { PartnerWelcomeScreen } from './PartnerWelcomeScreen';

export const WelcomeScreen = IS_PARTNER_APP ? PartnerWelcomeScreen : PlayerWelcomeScreen;

function PlayerWelcomeScreen() {
  return (
    <HeroBackground source={WELCOME_SOURCE}>
      <Picture alt="Kevrando" source={LOGO_SOURCE} style={styles.logo} />
      <View style={styles.texts}>
        <HeroTitle lines={['UNLEASH', 'YOUR GAME']} />
        <BodyText style={styles.subtitle}>
          Join the ultimate kinetic grid tournament platform. Track, train, and dominate.
        </BodyText>
      </View>
      <View style={styles.buttons}>
        <HeroButton aria-label="Get started" href="/register">
          SIGN UP
        </HeroButton>
        <HeroButton tone="glass" aria-label="Log in" href="/sign-in">
          LOG IN
        </HeroButton>
      </View>
    </HeroBackground>
  );
}

const styles = StyleSheet.create({
  logo: { width: 88, height: 88, alignSelf: 'center', marginTop: spacing.lg },
  texts: { flexGrow: 1, justifyContent: 'flex-end', gap: spacing.md, paddingVertical: spacing.xxxl },
  subtitle: { maxWidth: 320, alignSelf: 'center', textAlign: 'center' },
  buttons: { gap: spacing.md },
});
