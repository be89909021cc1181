import { GiftIcon } from 'phosphor-react-native/src/icons/Gift';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Info } from '@/components/icons/controls/Info';
import { LinkedText } from '@/components/LinkedText';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, COLOR_GREY_400 } from '@/components/theme/tokens';
import { getPerksImageLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { Picture } from '../Picture';
import type { PerkRecord } from '../records';
import { PerkLogo } from './PerkLogo';
import { PerksModal } from './PerksModal';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    PerksDetails: { data: PerkRecord };
  }
}

/** One perk in full, and the way to it: its promo code, or the page of the business. */
export function PerksDetails({ navigation, route }: ScreenProps<'PerksDetails'>) {
  const { image, logo, name, tag, description, link: promoCode, url } = route.params.data;
  const [isCodeShown, setIsCodeShown] = useState(false);

  const claim = () => {
    if (promoCode) setIsCodeShown(true);
    else if (url) navigation.replace(SCREEN_NAMES.APP_WEB_VIEWER, { link: url, name: '' });
  };

  return (
    <>
      <ScrollView ignoreContentSize style={styles.page}>
        <View style={styles.banner}>
          <Picture uri={getPerksImageLink(image)} />
        </View>
        <View style={styles.panel}>
          <View style={styles.line}>
            <View style={styles.logo}>
              <PerkLogo logo={logo} size={56} />
            </View>
            <Text size="title" style={styles.text}>
              {name}
            </Text>
          </View>
          {tag ? (
            <View style={styles.line}>
              <GiftIcon size={24} color={COLOR_BLACK_800} />
              <Text size="large" style={[styles.text, styles.bold]}>
                {tag}
              </Text>
            </View>
          ) : null}
          {description ? (
            <View style={[styles.line, styles.top]}>
              <Info type="dark_blue" />
              <View style={styles.text}>
                <Text size="large" style={styles.bold}>
                  Description:
                </Text>
                <LinkedText size="large">{description}</LinkedText>
              </View>
            </View>
          ) : null}
          <View style={styles.button}>
            <Button size="large" disabled={!promoCode && !url} onPress={claim}>
              {promoCode ? 'Claim discount' : 'Visit site'}
            </Button>
          </View>
        </View>
      </ScrollView>
      <PerksModal
        isVisible={isCodeShown}
        promoCode={promoCode ?? ''}
        onCloseModal={() => setIsCodeShown(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
  banner: { height: 220, backgroundColor: COLOR_GREY_400 },
  panel: {
    gap: 20,
    marginTop: -20,
    padding: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: COLOR_BASE_WHITE,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  top: { alignItems: 'flex-start' },
  logo: {
    padding: 4,
    borderRadius: 12,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
  text: { flex: 1, gap: 4 },
  bold: { fontWeight: 'bold' },
  button: { marginTop: 4 },
});
