import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

/** Leads back to the More screen. */
export function SectionHeader(texts: { title: string; subtitle?: string }) {
  const router = useRouter();
  const { from } = useRouteParams('/partner-more-section');
  return <ScreenHeader embedded {...texts} onBack={() => navigateBack(router, from, '/(coach)/profile')} />;
}
