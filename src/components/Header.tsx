import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { ListIcon } from 'phosphor-react-native/src/icons/List';
import { WarningCircleIcon } from 'phosphor-react-native/src/icons/WarningCircle';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useRef, type ComponentRef, type ReactNode, type Ref } from 'react';
import {
  Keyboard,
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { isOstrevin } from '@/core/config';
import { NavigationService, type ScreenName } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { selectIsEmergencyEscalation } from '@/features/messaging-calls/state';
import { usePageFocus } from './overlay/focus';
import { sideMenuStyles } from './sideMenuStyles';
import { Text } from './Text';
import { COLOR_BASE_WHITE, COLOR_ORANGE_500, FONT } from './theme/tokens';
import { Touchable } from './Touchable';

type Params = Record<string, unknown>;

export type HeaderProps = {
  title?: string;
  iconName?: 'menu' | 'close' | 'arrow-back';
  /** Replaces what a press on the icon does. */
  onReturn?: () => void;
  /** The screen that a press on the icon leads to; it also gets the route's own parameters. */
  onPressTarget?: ScreenName;
  redirectParams?: Params;
  route?: { params?: object };
  titleStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
  onTitlePress?: () => void;
  titleSuffix?: ReactNode;
  iconDot?: boolean;
  showActionIcon?: boolean;
};

const GLYPHS = {
  menu: { Glyph: ListIcon, label: 'Menu' },
  close: { Glyph: XIcon, label: 'Close' },
  'arrow-back': { Glyph: ArrowLeftIcon, label: 'Back' },
};

/** What a route or the server names may be none of them: then there is no glyph, but a way back. */
const NO_GLYPH = { Glyph: null, label: 'Back' };

const isEmpty = (record: object) => Object.keys(record).length === 0;

/** The left part of a screen's header: one icon and the title. */
export function Header({
  title,
  iconName = 'close',
  onReturn,
  onPressTarget,
  redirectParams,
  route,
  titleStyle,
  iconStyle,
  onTitlePress,
  titleSuffix,
  iconDot = false,
  showActionIcon = true,
}: HeaderProps) {
  const navigation = useNavigation<NavigationProp<ParamListBase> & { openDrawer?: () => void }>();
  const isEmergency = useAppSelector(selectIsEmergencyEscalation);
  const { Glyph, label } = GLYPHS[iconName] ?? NO_GLYPH;
  const glyphStyle: TextStyle = { ...styles.glyph, ...StyleSheet.flatten(iconStyle) };

  const icon = useRef<ComponentRef<typeof View>>(null);
  const name = useRef<ComponentRef<typeof Text>>(null);
  usePageFocus(() => ({ title: name.current, icon: icon.current }));

  const handlePress = () => {
    if (onReturn) return onReturn();
    if (onPressTarget) {
      const params = { ...redirectParams, ...route?.params };
      return NavigationService.returnTo(onPressTarget, isEmpty(params) ? undefined : params);
    }
    if (iconName === 'menu') {
      Keyboard.dismiss();
      return navigation.openDrawer?.();
    }
    if (navigation.canGoBack()) navigation.goBack();
  };

  return (
    <View style={styles.header}>
      {showActionIcon ? (
        <Touchable
          ref={icon}
          testID="Icon"
          accessibilityLabel={iconName === 'menu' && isEmergency ? `${label}, emergency` : label}
          onPress={handlePress}
          style={styles.icon}
        >
          <View>
            {Glyph && <Glyph size={22} color={glyphStyle.color as string} style={glyphStyle} />}
            {iconName === 'menu' && iconDot && (
              <View testID="notificationDot" style={sideMenuStyles.notificationDot} />
            )}
            {iconName === 'menu' && isEmergency && (
              <View style={sideMenuStyles.emergencyIconContainer}>
                <WarningCircleIcon size={7} weight="fill" color={COLOR_ORANGE_500} />
              </View>
            )}
          </View>
        </Touchable>
      ) : (
        <View style={styles.noIcon} />
      )}
      {title ? <Title place={name} {...{ title, titleStyle, onTitlePress, titleSuffix }} /> : null}
    </View>
  );
}

type TitleProps = Pick<HeaderProps, 'title' | 'titleStyle' | 'onTitlePress' | 'titleSuffix'> & {
  place: Ref<ComponentRef<typeof Text>>;
};

function Title({ place, title, titleStyle, onTitlePress, titleSuffix }: TitleProps) {
  const text = (
    <Text
      ref={place}
      accessibilityRole="header"
      numberOfLines={1}
      style={[styles.title, isOstrevin() && styles.brandTitle, titleStyle]}
    >
      {title}
    </Text>
  );
  if (onTitlePress) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        onPress={onTitlePress}
        style={styles.titleButton}
      >
        {text}
        {titleSuffix}
      </Pressable>
    );
  }
  if (!titleSuffix) return text;
  return (
    <View>
      {text}
      <Text size="caption" style={styles.suffix}>
        {titleSuffix}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44, flexShrink: 1 },
  glyph: { color: COLOR_BASE_WHITE, marginTop: 2, marginHorizontal: 10 },
  icon: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  noIcon: { width: 30 },
  titleButton: { minHeight: 44, justifyContent: 'center' },
  // The last letter of the handwriting face leans out of its box.
  title: { color: COLOR_BASE_WHITE, fontSize: 20, flexShrink: 1, paddingRight: 6 },
  brandTitle: { fontFamily: FONT.handwriting, fontSize: 24 },
  suffix: { color: COLOR_BASE_WHITE },
});
