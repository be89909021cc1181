import { LinkSimpleIcon } from 'phosphor-react-native/src/icons/LinkSimple';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BLACK_500,
  COLOR_GREY_300,
  COLOR_PRIMARY,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { UriImage } from '@/components/UriImage';
import { showMessage } from '@/core/flashMessage';
import { getChecklistsImageLink } from '@/core/links/fileLinks';
import { openAddress } from '@/core/links/openAddress';
import { openContact } from '@/core/links/openContact';
import type { TaskInput } from '../../records';

type Provider = NonNullable<TaskInput['providersInfo']>[number];

async function openSite({ name, siteUrl }: Provider) {
  if (await openAddress(siteUrl)) return;
  showMessage({ type: 'warning', message: `The page of ${name} can't be opened` });
}

/** Companies that a resident may need for the task, such as one for electricity. */
export const ProviderCards = ({ providers }: { providers: Provider[] }) => (
  <View style={styles.cards}>
    {providers.map((provider, index) => {
      const { name, logo, phoneNumber, description } = provider;
      return (
        <View key={index} style={styles.card}>
          <Text size="large" style={styles.name}>
            {name}
          </Text>
          <View style={styles.row}>
            {logo ? (
              <UriImage
                uri={getChecklistsImageLink(logo)}
                resizeMode="contain"
                style={styles.logo}
              />
            ) : (
              <View style={[styles.logo, styles.noLogo]}>
                <Text style={styles.hint}>No Logo</Text>
              </View>
            )}
            <Touchable
              accessibilityLabel={`Call ${name}`}
              onPress={() => void openContact('tel', phoneNumber)}
              style={styles.icon}
            >
              <PhoneIcon size={22} color={COLOR_PRIMARY} />
            </Touchable>
            <Touchable
              accessibilityLabel={`Website of ${name}`}
              onPress={() => void openSite(provider)}
              style={styles.icon}
            >
              <LinkSimpleIcon size={22} color={COLOR_PRIMARY} />
            </Touchable>
          </View>
          {description ? <Text>{description}</Text> : null}
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: SPACE.medium },
  card: { ...BORDER, gap: SPACE.small, padding: SPACE.medium, borderRadius: RADIUS.medium },
  name: { fontWeight: '600' },
  row: { flexDirection: 'row', alignItems: 'center' },
  logo: { flex: 1, height: 40 },
  noLogo: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_300,
  },
  hint: { color: COLOR_BLACK_500 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
