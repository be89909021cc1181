import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HtmlText } from '@/components/html/HtmlText';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';

const HEIGHT = 100;

/** What to do for an activity. A long one scrolls, and fades out at its foot to show that it does. */
export function ActivityDescription({ html }: { html: string }) {
  const [isLong, setIsLong] = useState(false);
  const maxHeight = HEIGHT * Math.max(useWindowDimensions().fontScale, 1);
  return (
    <View style={[styles.frame, { maxHeight }]}>
      <ScrollView ignoreContentSize nestedScrollEnabled>
        <View
          onLayout={({ nativeEvent }) => setIsLong(nativeEvent.layout.height > maxHeight)}
          style={isLong && styles.aboveFade}
        >
          <HtmlText html={html} />
        </View>
      </ScrollView>
      {isLong && <View style={styles.fade} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  aboveFade: { paddingBottom: 16 },
  fade: {
    position: 'absolute',
    bottom: -8,
    left: 0,
    right: 0,
    height: 8,
    boxShadow: `0 0 12px 12px ${COLOR_BASE_WHITE}`,
    pointerEvents: 'none',
  },
});
