import { useRef } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';

import { IconButton } from '@/ui/button/IconButton';
import { colors } from '@/ui/theme/theme';

type MenuButtonProps = {
  label: string;
  /** What was chosen in the menu still runs. */
  loading?: boolean;
  disabled?: boolean;
  /** Gets where the button ends, from the top of the window. */
  onOpen: (below: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Opens an `OptionsMenu` of one card among many. */
export function MenuButton({ label, loading, disabled, onOpen, style }: MenuButtonProps) {
  const place = useRef<View>(null);
  return (
    <View ref={place} style={style}>
      <IconButton
        icon="dots-vertical"
        label={label}
        disabled={disabled}
        onPress={() => place.current?.measureInWindow((_x, y, _width, height) => onOpen(y + height))}
      >
        {loading ? <ActivityIndicator size="small" color={colors.lime} /> : undefined}
      </IconButton>
    </View>
  );
}
