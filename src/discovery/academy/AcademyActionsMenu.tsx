/*
 * Offers the actions of an academy's page as an options menu, where rating is listed just for a
 * user who may rate; visible and onClose pass straight through in the rest props.
 */
import { OptionsMenu } from '@/ui/overlay/OptionsMenu';

type AcademyActionsMenuProps = {
  visible: boolean;
  canRate: boolean;
  onClose: () => void;
  onViewReviews: () => void;
  onRate: () => void;
};

export const AcademyActionsMenu = ({ canRate, onViewReviews, onRate, ...menu }: AcademyActionsMenuProps) => (
  <OptionsMenu
    {...menu}
    closeLabel="Close academy actions"
    options={[
      { icon: 'star-outline', label: 'Reviews', onPress: onViewReviews },
      ...(canRate ? [{ icon: 'star-plus-outline', label: 'Rate academy', onPress: onRate } as const] : []),
    ]}
  />
);
