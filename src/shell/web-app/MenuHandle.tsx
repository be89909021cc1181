import { useNavigation } from '@react-navigation/native';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { StyleSheet } from 'react-native';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';

/**
 * The page fills the screen and may keep all swipes to itself, so the menu has a handle. It takes
 * presses only where it is seen: wider, it would take those of the page's own buttons. At the edge a
 * finger finds it all the same.
 */
export function MenuHandle() {
  const navigation = useNavigation<{ openDrawer?: () => void }>();
  return (
    <Touchable
      accessibilityLabel="Menu"
      onPress={() => navigation.openDrawer?.()}
      style={styles.handle}
    >
      <CaretRightIcon size={14} color={COLOR_BASE_WHITE} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    left: 0,
    top: '50%',
    width: 20,
    height: 88,
    marginTop: -44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: `${COLOR_BLACK_800}99`,
  },
});
