import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { IS_PARTNER_APP } from '@/core/config';
import { openRoute } from '@/core/navigation/routeHelpers';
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
  const router = useRouter();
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
        <HeroButton label="SIGN UP" accessibilityLabel="Get started" onPress={() => openRoute(router, '/register')} />
        <HeroButton
          label="LOG IN"
          accessibilityLabel="Log in"
          variant="outline"
          onPress={() => openRoute(router, '/sign-in')}
        />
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
