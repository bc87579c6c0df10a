import { Geist_400Regular } from '@expo-google-fonts/geist/400Regular';
import { Geist_500Medium } from '@expo-google-fonts/geist/500Medium';
import { Geist_600SemiBold } from '@expo-google-fonts/geist/600SemiBold';
import { Geist_700Bold } from '@expo-google-fonts/geist/700Bold';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';

/** What the texts are drawn with, for `useFonts`. Icons that came later would move what stands below them. */
export const faces = {
  Geist_400Regular,
  Geist_500Medium,
  Geist_600SemiBold,
  Geist_700Bold,
  ...MaterialCommunityIcons.font,
};
