import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Account } from '@/core/api/records/account';
import { IconButton } from '@/ui/button/IconButton';
import { IconTile } from '@/ui/card/IconTile';
import { Form } from '@/ui/form/Form';
import { DialogCard } from '@/ui/overlay/DialogCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { type IconName } from '@/ui/text/Icon';
import { spacing } from '@/ui/theme/theme';

/** What each of the dialogs gets that change a part of the account. It mounts anew for each opening. */
export type AccountChangeProps = {
  isOpen: boolean;
  /** None before it has been loaded. */
  account: Account | undefined;
  accessToken: string;
  /** Takes the account as it is by now, and closes the dialog. */
  onChange: (account: Account) => void;
  /** Tells who still sees the screen what has been changed. */
  onDone: (news: string) => void;
  onClose: () => void;
};

type AccountDialogProps = {
  isOpen: boolean;
  icon: IconName;
  title: string;
  closeLabel: string;
  onClose: () => void;
  /** What the main button does. */
  onSubmit: () => void;
  children: ReactNode;
};

export const AccountDialog = ({ isOpen, icon, title, closeLabel, onClose, onSubmit, children }: AccountDialogProps) => (
  <DialogCard visible={isOpen} aria-label={title} closeLabel={closeLabel} onClose={onClose}>
    <View style={styles.header}>
      <IconTile icon={icon} />
      <HeadingText look="sectionTitle" style={styles.title}>
        {title}
      </HeadingText>
      <IconButton icon="close" size={20} label="Close" onPress={onClose} style={styles.close} />
    </View>
    <Form onSubmit={onSubmit}>{children}</Form>
  </DialogCard>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
  close: { marginRight: -spacing.sm },
});
