import { StyleSheet, View } from 'react-native';

import { type Field } from '@/core/data/useFields';
import { countText } from '@/core/format';
import { FormField } from '@/ui/form/FormField';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

type SaveDialogProps = {
  visible: boolean;
  added: number;
  removed: number;
  reason: Field<string>;
  isSaving: boolean;
  onSave: () => void;
  onClose: () => void;
};

export const SaveDialog = ({ visible, added, removed, reason, isSaving, onSave, onClose }: SaveDialogProps) => (
  <ConfirmationDialog
    visible={visible}
    title="Save past attendance?"
    confirmLabel={isSaving ? 'Saving...' : 'Save correction'}
    cancelLabel="Keep editing"
    onConfirm={onSave}
    onCancel={() => !isSaving && onClose()}
  >
    <View style={styles.content}>
      <Text look="cardText">{`${countText(added, 'player')} will be added and ${removed} will be removed.`}</Text>
      <FormField
        label="REASON FOR CHANGE"
        placeholder="Example: Coach submitted the register late"
        autoCapitalize="sentences"
        lines={3}
        hint="Required. This reason is stored in the audit history."
        field={reason}
      />
    </View>
  </ConfirmationDialog>
);

const styles = StyleSheet.create({ content: { gap: spacing.lg } });
