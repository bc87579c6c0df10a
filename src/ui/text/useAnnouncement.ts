import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Lets a screen reader say the text as soon as it appears. Android says no new view by itself, whatever its role. */
export const useAnnouncement = (text: string) =>
  useEffect(() => AccessibilityInfo.announceForAccessibility(text), [text]);
