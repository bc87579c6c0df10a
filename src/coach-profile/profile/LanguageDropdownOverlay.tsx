import { type Choice } from '@/ui/form/ChoiceRow';
import { DropdownMenu } from '@/ui/overlay/DropdownMenu';
import { type Anchor, type Covered } from '@/ui/overlay/placeMenu';

type LanguageDropdownOverlayProps = Covered & {
  anchor?: Anchor;
  visible: boolean;
  options: Choice<string>[];
  selectedValues: string[];
  onToggle: (value: string) => void;
  onClose: () => void;
};

/** Stays open for as many choices as the user likes. */
export const LanguageDropdownOverlay = ({
  options,
  selectedValues,
  onToggle,
  ...menu
}: LanguageDropdownOverlayProps) => (
  <DropdownMenu
    aria-label="Languages"
    closeLabel="Close languages"
    role="checkbox"
    choices={options}
    chosen={selectedValues}
    onChoose={onToggle}
    {...menu}
  />
);
