import { type ComponentType } from 'react';

import { type useTopAlert } from '@/ui/overlay/useTopAlert';

import { BellSection } from './BellSection';
import { ButtonSection } from './ButtonSection';
import { CardSection } from './CardSection';
import { ChoiceSection } from './ChoiceSection';
import { ConfirmationDialogSection } from './ConfirmationDialogSection';
import { DateInputSection } from './DateInputSection';
import { DialogCardSection } from './DialogCardSection';
import { FormFieldSection } from './FormFieldSection';
import { HeaderSection } from './HeaderSection';
import { ListSection } from './ListSection';
import { LocationBarSection } from './LocationBarSection';
import { LocationSection } from './LocationSection';
import { LogoSection } from './LogoSection';
import { PermissionPromptSection } from './PermissionPromptSection';
import { PhotoSection } from './PhotoSection';
import { PhotoSheetSection } from './PhotoSheetSection';
import { PictureSection } from './PictureSection';
import { PillSection } from './PillSection';
import { ProfileAvatarSection } from './ProfileAvatarSection';
import { ProtectedDocumentSection } from './ProtectedDocumentSection';
import { PullToRefreshSection } from './PullToRefreshSection';
import { ScreenFrameSection } from './ScreenFrameSection';
import { SkeletonSection } from './SkeletonSection';
import { StateCardSection } from './StateCardSection';
import { TextSection } from './TextSection';
import { TopAlertSection } from './TopAlertSection';

export type SectionProps = {
  /** The page's own, which stands outside its scrolling content. */
  alert: ReturnType<typeof useTopAlert>;
};

/** In the order of the page. */
export const sections: Record<string, ComponentType<SectionProps>> = {
  Texts: TextSection,
  Buttons: ButtonSection,
  Cards: CardSection,
  'Pills and tags': PillSection,
  Bell: BellSection,
  Logo: LogoSection,
  Pictures: PictureSection,
  Avatars: ProfileAvatarSection,
  Choices: ChoiceSection,
  Fields: FormFieldSection,
  'Date input': DateInputSection,
  'Screen header': HeaderSection,
  'Location bar': LocationBarSection,
  'Screen frame': ScreenFrameSection,
  'List screen': ListSection,
  'Pull to refresh': PullToRefreshSection,
  'State card': StateCardSection,
  Skeletons: SkeletonSection,
  'Top alert': TopAlertSection,
  'Confirmation dialog': ConfirmationDialogSection,
  'Dialog card': DialogCardSection,
  'Photo sheet': PhotoSheetSection,
  Photos: PhotoSection,
  Location: LocationSection,
  'Permission prompts': PermissionPromptSection,
  'Protected documents': ProtectedDocumentSection,
};
