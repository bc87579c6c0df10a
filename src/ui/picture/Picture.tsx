import { Image } from 'expo-image';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { mediaHeaders } from '@/core/api/mediaHeaders';

/** The address of a picture, or one of the app's own as `require` answers it. */
export type PictureSource = string | number;

type PictureProps = {
  /** Without one nothing is drawn. */
  source?: PictureSource | null;
  /** What the picture tells those who don't see it. Without it, it is decoration. */
  alt?: string;
  /** Where it doesn't fill the frame that it stands in, behind all that follows there. */
  style?: StyleProp<ImageStyle>;
  /** Leaves room around it rather than cut anything off. */
  isWhole?: boolean;
  /** Shows a person, or what else is nobody's business: the phone keeps no copy. */
  isPrivate?: boolean;
  /** Of who looks at it, for a picture that not everybody may see. Only our own backend gets it. */
  accessToken?: string;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
};

/** Every picture of the app. It covers its place, and is cut where their shapes differ, unless it `isWhole`. */
export function Picture({
  source,
  alt = '',
  style = StyleSheet.absoluteFill,
  isWhole,
  isPrivate,
  accessToken,
  onLoad,
  onError,
}: PictureProps) {
  if (!source) return null;
  const headers = accessToken && typeof source === 'string' ? mediaHeaders(source, accessToken) : undefined;
  return (
    <Image
      // Keeps the last picture from standing in while this one loads.
      key={source}
      source={typeof source === 'string' ? { uri: source, headers } : source}
      accessible={alt !== ''}
      // The package takes no other name for it in a browser.
      accessibilityLabel={alt}
      contentFit={isWhole ? 'contain' : 'cover'}
      cachePolicy={isPrivate || accessToken ? 'memory' : 'memory-disk'}
      draggable={false}
      onLoad={onLoad && (({ source: loaded }) => onLoad(loaded))}
      onError={onError}
      style={style}
    />
  );
}
