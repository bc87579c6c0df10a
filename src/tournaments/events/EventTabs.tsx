import { StyleSheet, View } from 'react-native';

import { DimmingPressable } from '@/ui/button/DimmingPressable';
import { Text } from '@/ui/text/Text';
import { colors, screen } from '@/ui/theme/theme';

const tabs = [
  { id: 'discover', label: 'Discover' },
  { id: 'my_events', label: 'My Events' },
] as const;

export type EventTab = (typeof tabs)[number]['id'];

type EventTabsProps = { shown: EventTab; onShow: (tab: EventTab) => void };

/** Stays above the list, with a bar under the tab that is shown. */
export const EventTabs = ({ shown, onShow }: EventTabsProps) => (
  <View role="tablist" style={styles.tabs}>
    {tabs.map(({ id, label }) => {
      const isShown = id === shown;
      return (
        <DimmingPressable
          key={id}
          role="tab"
          aria-selected={isShown}
          onPress={() => !isShown && onShow(id)}
          style={styles.tab}
        >
          <Text look="action" color={isShown ? 'lime' : 'muted'}>
            {label}
          </Text>
          {isShown && <View style={styles.bar} />}
        </DimmingPressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    alignSelf: 'center',
    width: '100%',
    maxWidth: screen.maxWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 50 },
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 5,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: colors.lime,
  },
});
