import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { createTabs } from '@/components/tabs/createTabs';
import { COLOR_BASE_WHITE, COLOR_BLACK_600, COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { KeylessButterflyActiveKeys, KeylessButterflyExpiredKeys } from './KeychainLists';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The tab to open, or the one that is open already. */
    KeylessVisitorAccess: { screen: 'Active' } | undefined;
  }
}

const { Tabs, Tab } = createTabs<{ Active: undefined; Expired: undefined }>();

/** The keys that a resident has for visitors. */
export const KeylessVisitorAccess = ({ navigation }: ScreenProps<'KeylessVisitorAccess'>) => (
  <View style={styles.page}>
    <View style={styles.page}>
      <Tabs tint={COLOR_BLACK_600}>
        <Tab name="Active" component={KeylessButterflyActiveKeys} />
        <Tab name="Expired" component={KeylessButterflyExpiredKeys} />
      </Tabs>
    </View>
    <ScrollViewFooter style={styles.footer}>
      <Button
        light
        size="large"
        style={styles.button}
        onPress={() => navigation.navigate(SCREEN_NAMES.APP_KEYLESS_ACTIVITY_HISTORY)}
      >
        Activity History
        <ArrowRightIcon size={20} color={COLOR_PRIMARY} />
      </Button>
      <Button
        size="large"
        style={styles.button}
        onPress={() => navigation.navigate(SCREEN_NAMES.APP_KEYLESS_ACCESS_CREATE_KEY)}
      >
        <PlusIcon size={20} color={COLOR_BASE_WHITE} />
        New Keychain
      </Button>
    </ScrollViewFooter>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  footer: { gap: SPACE.small },
  button: { gap: SPACE.small },
});
