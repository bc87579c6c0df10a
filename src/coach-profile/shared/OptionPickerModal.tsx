/*
 * Shows options in a bottom sheet for choosing a single one. It keeps no state: the parent holds
 * what is visible and selected, hears of a choice through onSelect, and has to hide the sheet on
 * onClose.
 */
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { ChoiceList } from '@/ui/overlay/ChoiceList';
import { SheetHead } from '@/ui/overlay/SheetHead';

export type PickerOption = { label: string; value: string };

type OptionPickerModalProps = {
  title: string;
  visible: boolean;
  options: PickerOption[];
  selectedValue: string;
  /**
   * Called after a choice as well as on dismissal, so it must not undo what was selected.
   */
  onClose: () => void;
  onSelect: (value: string) => void;
};

/** One of many short options, which takes the place of the last choice. */
export const OptionPickerModal = ({
  title,
  visible,
  options,
  selectedValue,
  onClose,
  onSelect,
}: OptionPickerModalProps) => (
  <BottomSheet
    isHigh
    aria-label={title}
    closeLabel="Close selector"
    visible={visible}
    head={<SheetHead title={title} onClose={onClose} />}
    onClose={onClose}
  >
    <ChoiceList
      opensAtChosen
      choices={options}
      chosen={[selectedValue]}
      onChoose={(value) => {
        onSelect(value);
        onClose();
      }}
    />
  </BottomSheet>
);
