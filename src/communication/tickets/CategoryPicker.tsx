import { type SupportCategory } from '@/core/domain/supportTopics';
import { BottomSheet } from '@/ui/overlay/BottomSheet';
import { ChoiceList } from '@/ui/overlay/ChoiceList';
import { SheetHead } from '@/ui/overlay/SheetHead';

type CategoryPickerProps = {
  categories: readonly SupportCategory[];
  selectedCategory?: SupportCategory;
  visible: boolean;
  onClose: () => void;
  onSelect: (category: SupportCategory) => void;
};

export const CategoryPicker = ({ categories, selectedCategory, visible, onClose, onSelect }: CategoryPickerProps) => (
  <BottomSheet
    isHigh
    aria-label="Support topics"
    closeLabel="Close topic picker"
    visible={visible}
    head={<SheetHead label="SUPPORT TOPIC" title="What do you need help with?" onClose={onClose} />}
    onClose={onClose}
  >
    <ChoiceList
      opensAtChosen
      otherIcon="chevron-right"
      choices={categories.map((category) => ({ ...category, value: category }))}
      chosen={[selectedCategory]}
      onChoose={(category) => {
        onSelect(category);
        onClose();
      }}
    />
  </BottomSheet>
);
