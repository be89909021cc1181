import { useNavigation } from '@react-navigation/native';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { Pressable, StyleSheet, View } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';

/** The page fills the screen and may keep all swipes to itself, so the menu has a handle. */
export function MenuHandle() {
  const navigation = useNavigation<{ openDrawer?: () => void }>();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Menu"
      onPress={() => navigation.openDrawer?.()}
      style={styles.place}
    >
      <View style={styles.handle}>
        <CaretRightIcon size={14} color={COLOR_BASE_WHITE} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, top: '50%', width: 44, height: 48, marginTop: -24 },
  handle: {
    width: 18,
    height: 48,
    justifyContent: 'center',
    borderTopRightRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: `${COLOR_BLACK_800}99`,
  },
});
