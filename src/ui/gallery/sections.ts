import { type ComponentType } from 'react';

import { type useTopAlert } from '@/ui/useTopAlert';

import { AlertSection } from './AlertSection';
import { ButtonSection } from './ButtonSection';
import { FieldSection } from './FieldSection';
import { HeaderSection } from './HeaderSection';
import { OverlaySection } from './OverlaySection';
import { PhoneSection } from './PhoneSection';
import { PhotoSection } from './PhotoSection';
import { SkeletonSection } from './SkeletonSection';
import { SmallPiecesSection } from './SmallPiecesSection';
import { StateCardSection } from './StateCardSection';
import { TextSection } from './TextSection';

export type SectionProps = {
  /** The page's own, which stands outside its scrolling content. */
  alert: ReturnType<typeof useTopAlert>;
};

/** In the order of the page. */
export const sections: Record<string, ComponentType<SectionProps>> = {
  Texts: TextSection,
  Buttons: ButtonSection,
  Headers: HeaderSection,
  'Small pieces': SmallPiecesSection,
  Fields: FieldSection,
  Overlays: OverlaySection,
  'Top alert': AlertSection,
  Photos: PhotoSection,
  'The phone': PhoneSection,
  'State card': StateCardSection,
  Skeletons: SkeletonSection,
};
