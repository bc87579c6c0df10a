import { LinearGradient } from 'expo-linear-gradient';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { type PlatformAnnouncement } from '@/core/api/records/announcement';
import { resolveMediaUrl } from '@/core/config';
import { openRoute } from '@/core/navigation/routeHelpers';
import { openLink } from '@/platform/links';
import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Picture } from '@/ui/picture/Picture';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { resolveHomeBannerHref } from './bannerHref';

export function HomeBannerSlide({ banner, width }: { banner: PlatformAnnouncement; width: number }) {
  const router = useRouter();
  const title = banner.title?.trim();
  const body = banner.body?.trim();
  const target = resolveHomeBannerHref(banner.action_url);

  const frame = { width, height: (width * 9) / 16 };
  const content = (
    <>
      <Picture source={resolveMediaUrl(banner.image_url)} />
      {(title || body) && (
        <LinearGradient colors={['#0306040D', '#030604E6']} style={styles.shade}>
          <View style={styles.texts}>
            {title ? (
              <Text numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.8} look="figure">
                {title}
              </Text>
            ) : null}
            {body ? (
              <Text numberOfLines={2} look="cardText">
                {body}
              </Text>
            ) : null}
          </View>
        </LinearGradient>
      )}
    </>
  );
  if (!target) return <View style={frame}>{content}</View>;
  return (
    <DimmingPressable
      aria-label={title || body || 'Open carousel announcement'}
      accessibilityHint="Opens the linked page"
      onPress={() =>
        'link' in target ? void openLink(target.link).catch(() => undefined) : openRoute(router, target.route)
      }
      pressedOpacity={0.9}
      style={frame}
    >
      {content}
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, justifyContent: 'flex-end', padding: spacing.lg, paddingBottom: 26 },
  texts: { width: '75%', maxWidth: 300, gap: spacing.xs },
});
