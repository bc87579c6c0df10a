import { useRouter } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';

import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { LabelText } from '@/ui/text/LabelText';

export function HomeViewAllLink({ label, href }: { label: string; href: Route }) {
  const router = useRouter();
  return (
    <Pressable role="link" aria-label={label} hitSlop={16} onPress={() => openRoute(router, href)}>
      <LabelText style={styles.text}>View all</LabelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 11 } });
