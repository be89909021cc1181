import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FaultBoundary } from '@/components/FaultBoundary';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { isOstrevin } from '@/core/config';

type Props = {
  /** Without it the content stands alone. */
  title?: string;
  icon?: ReactNode;
  /** Opens the whole list. Without it there is no "View all". */
  onViewAll?: () => void;
  children: ReactNode;
};

/** The frame of one widget. What breaks in it spoils no other. */
export function Widget({ title, icon, onViewAll, children }: Props) {
  const color = isOstrevin() ? COLOR_BLACK_800 : COLOR_PRIMARY;
  const hasLargeText = useHasLargeText();
  return (
    <View style={styles.widget}>
      {title && (
        <View style={styles.header}>
          {icon}
          <Text
            accessibilityRole="header"
            size="heading"
            // A phone's largest text would break "Announcements".
            maxFontSizeMultiplier={1.7}
            style={[styles.title, hasLargeText && styles.wide]}
          >
            {title}
          </Text>
          {onViewAll && (
            <Touchable
              accessibilityLabel={`View all, ${title}`}
              onPress={onViewAll}
              style={styles.viewAll}
            >
              <Text style={{ color }}>View all</Text>
              <CaretRightIcon size={14} color={color} />
            </Touchable>
          )}
        </View>
      )}
      <FaultBoundary>{children}</FaultBoundary>
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { marginTop: 16 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 44,
    paddingVertical: 4,
    paddingLeft: 10,
  },
  title: { flex: 1, minWidth: 140, fontWeight: '600' },
  // "View all" goes below.
  wide: { minWidth: '75%' },
  viewAll: {
    marginLeft: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 10,
  },
});
