import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_200, COLOR_PRIMARY, COLOR_TRANSPARENT } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

export type BookingTab = 'form' | 'store';

const TABS: [BookingTab, string][] = [
  ['form', 'New client'],
  ['store', 'Store'],
];

type Props = { tab: BookingTab; onChange: (tab: BookingTab) => void };

/** A single visit, or a package of several. */
export const BookingTabs = ({ tab, onChange }: Props) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {TABS.map(([name, label]) => (
      <Touchable
        key={name}
        accessibilityRole="tab"
        accessibilityLabel={label}
        aria-selected={tab === name}
        onPress={() => onChange(name)}
        style={[styles.tab, tab === name && styles.active]}
      >
        <Text style={[styles.label, tab === name && styles.activeLabel]}>{label}</Text>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: COLOR_TRANSPARENT,
  },
  active: { borderBottomColor: COLOR_PRIMARY },
  label: { color: COLOR_BLACK_200 },
  activeLabel: { color: COLOR_PRIMARY },
});
