import { type IconName } from '@/ui/text/Icon';

import { Button } from './Button';

type SubmitButtonProps = {
  label: string;
  busyLabel?: string;
  isBusy?: boolean;
  disabled?: boolean;
  icon?: IconName;
  onPress: () => void;
};

export const SubmitButton = ({ label, busyLabel, isBusy, icon = 'arrow-right', ...button }: SubmitButtonProps) => (
  <Button icon={icon} loading={isBusy} loadingLabel={busyLabel} {...button}>
    {label}
  </Button>
);
