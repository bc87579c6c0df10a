import { useEffect, useId, useSyncExternalStore } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { useBackAction } from '@/core/navigation/useBackAction';
import { createStore } from '@/core/store';
import { Icon } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, radius, shadow, spacing } from '@/ui/theme/theme';

import { type Choice } from './ChoiceRow';
import { FieldFrame, type FieldFrameProps } from './FieldFrame';

type SelectFieldProps<Value> = Pick<FieldFrameProps, 'required' | 'icon' | 'hint' | 'complaint'> & {
  label: string;
  choices: readonly Choice<Value>[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  /** Stands there until something is chosen. */
  placeholder?: string;
  disabled?: boolean;
  /** What its button is called. */
  'aria-label'?: string;
};

/** The field whose list is open: one at a time, since they cover each other. */
const { getState, change, subscribe } = createStore<{ opened?: string }>({});
const close = () => change({ opened: undefined });

/** One of many choices, whose list opens over the fields that follow. */
export function SelectField<Value>({
  label,
  choices,
  chosen,
  onChoose,
  placeholder,
  disabled,
  'aria-label': spoken,
  ...frame
}: SelectFieldProps<Value>) {
  const id = useId();
  const isOpen = useSyncExternalStore(subscribe, () => getState().opened === id);
  useBackAction(isOpen, close);
  // Something else is being typed.
  useEffect(() => {
    const keyboard = isOpen ? Keyboard.addListener('keyboardDidShow', close) : undefined;
    return () => keyboard?.remove();
  }, [isOpen]);
  const choice = choices.find(({ value }) => value === chosen);
  const toggle = () => {
    // It would cover the list.
    Keyboard.dismiss();
    change({ opened: isOpen ? undefined : id });
  };
  const choose = (value: Value) => {
    onChoose(value);
    close();
  };
  return (
    <View style={isOpen && styles.raised}>
      <FieldFrame label={label} {...frame}>
        <Pressable
          role="button"
          aria-label={spoken ?? `Select ${label.toLowerCase()}`}
          aria-expanded={isOpen}
          aria-valuetext={choice?.label}
          disabled={disabled}
          onPress={toggle}
          style={styles.value}
        >
          <Text look="entry" color={choice && !disabled ? 'text' : 'muted'}>
            {choice?.label ?? placeholder ?? `Select ${label}`}
          </Text>
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={22} color={colors.muted} />
        </Pressable>
        {isOpen && (
          <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
            {choices.map(({ value, label: name }, index) => (
              <Pressable
                key={index}
                role="button"
                aria-selected={value === chosen}
                onPress={() => choose(value)}
                style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
              >
                <Text look="entry" color={value === chosen ? 'lime' : 'text'}>
                  {name}
                </Text>
              </Pressable>
            ))}
          </ScrollView>
        )}
      </FieldFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  raised: { zIndex: 1 },
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: spacing.lg,
  },
  list: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    zIndex: 1,
    // Six choices, and half of the next one where there are more.
    maxHeight: 312,
    marginTop: spacing.xs,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surfaceSoft,
    ...shadow,
  },
  choice: { justifyContent: 'center', minHeight: 48, paddingHorizontal: spacing.lg },
  pressed: { backgroundColor: colors.surfaceMuted },
});
