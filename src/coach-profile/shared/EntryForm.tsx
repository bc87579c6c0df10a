/*
 * Lays out a screen for editing one entry: the header, a hint on the required mark, the fields in
 * a card and an optional foot, with the save button in a bar beside the scope of that content.
 * Both the button and submitting the card lead to onSave.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Text } from '@/ui/text/Text';

type EntryFormProps = Pick<ComponentProps<typeof Button>, 'disabled'> & {
  header: ReactNode;
  /** Of the button that stays in reach. */
  saveLabel: string;
  isSaving: boolean;
  /**
   * Withheld from the card while disabled is set, so that submitting from a field can't get past a
   * disabled button.
   */
  onSave: () => void;
  /** Below the fields. */
  foot?: ReactNode;
  children: ReactNode;
};

export const EntryForm = ({ header, saveLabel, isSaving, onSave, disabled, foot, children }: EntryFormProps) => (
  <View style={styles.screen}>
    <AppScreen>
      {header}
      <Text look="caption">
        <Text color="danger">* </Text>Indicates required
      </Text>
      <FormCard onSubmit={disabled ? undefined : onSave}>{children}</FormCard>
      {foot}
    </AppScreen>
    <ActionBar>
      <Button icon="content-save-outline" disabled={disabled} loading={isSaving} onPress={onSave}>
        {saveLabel}
      </Button>
    </ActionBar>
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
