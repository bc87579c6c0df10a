import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { replaceRoute } from '@/core/navigation/routeHelpers';
import { useAuth } from '@/core/session/AuthProvider';
import { KEVRANDO_HERO_SOURCE } from '@/ui/picture/brandImages';
import { BodyText } from '@/ui/text/BodyText';
import { DisplayText } from '@/ui/text/DisplayText';
import { Icon } from '@/ui/text/Icon';
import { colors, radius, spacing } from '@/ui/theme/theme';

import { HeroBackground } from './HeroBackground';
import { HeroButton } from './HeroButton';

/** Greets a player whose profile has just been created. */
export function SetupCompleteScreen() {
  const router = useRouter();
  const { session } = useAuth();
  const firstName = session?.playerName?.trim().split(/\s+/)[0] || 'Player';

  return (
    <HeroBackground source={KEVRANDO_HERO_SOURCE}>
      <View style={styles.greeting}>
        <View style={styles.tile}>
          <Icon name="check" size={48} color={colors.black} />
        </View>
        <DisplayText
          numberOfLines={3}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={styles.title}
        >{`YOU'RE ALL SET, ${firstName.toUpperCase()}!`}</DisplayText>
        <BodyText style={styles.subtitle}>Let's find the academies near you.</BodyText>
      </View>
      <HeroButton
        icon="arrow-right"
        aria-label="Explore Kevrando now"
        onPress={() => replaceRoute(router, '/(player)/home')}
      >
        EXPLORE NOW
      </HeroButton>
    </HeroBackground>
  );
}

const styles = StyleSheet.create({
  greeting: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', gap: spacing.lg, paddingBottom: 44 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 86,
    height: 86,
    borderRadius: radius.lg,
    backgroundColor: colors.lime,
  },
  title: { textAlign: 'center' },
  subtitle: { textAlign: 'center' },
});
