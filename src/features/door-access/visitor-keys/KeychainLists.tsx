import { useNavigation } from '@react-navigation/native';
import { KeyIcon } from 'phosphor-react-native/src/icons/Key';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import type { RootState } from '@/core/store';
import { EmptyBox } from '../EmptyBox';
import type { IntercomKeychain } from '../records';
import {
  selectButterflymxActiveKeychains,
  selectButterflymxExpiredKeychains,
  setButterflymxKeychains,
} from '../state/keylessAccess';
import { useIntercomList } from '../useIntercomList';
import { getButterflyMXKeychains } from '../vendors/butterflymx/api';
import { KeychainCard } from './KeychainCard';

type ListProps = {
  select: (state: RootState) => IntercomKeychain[];
  emptyText: string;
  onOpen?: (keychain: IntercomKeychain) => void;
};

function KeychainList({ select, emptyText, onOpen }: ListProps) {
  const list = useIntercomList(select, getButterflyMXKeychains, setButterflymxKeychains, [
    'keychains',
  ]);
  return (
    <PagedList
      list={list}
      contentContainerStyle={styles.content}
      empty={<EmptyBox text={emptyText} icon={<KeyIcon size={32} color={COLOR_BLACK_500} />} />}
      renderItem={(keychain) => (
        <KeychainCard keychain={keychain} onDetails={onOpen && (() => onOpen(keychain))} />
      )}
    />
  );
}

export function KeylessButterflyActiveKeys() {
  const navigation = useNavigation<ScreenNavigation>();
  return (
    <KeychainList
      select={selectButterflymxActiveKeychains}
      emptyText="You don't have any active keychains"
      onOpen={(keychain) =>
        navigation.navigate(SCREEN_NAMES.APP_KEYLESS_ACCESS_KEYCHAIN_DETAILS, { keychain })
      }
    />
  );
}

export const KeylessButterflyExpiredKeys = () => (
  <KeychainList
    select={selectButterflymxExpiredKeychains}
    emptyText="You don't have any expired keychains"
  />
);

const styles = StyleSheet.create({ content: { padding: SPACE.large } });
