import { useNavigation } from '@react-navigation/native';
import { KeyIcon } from 'phosphor-react-native/src/icons/Key';
import { StyleSheet } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { EmptyBox } from '../EmptyBox';
import type { IntercomKeychain } from '../records';
import {
  selectButterflymxActiveKeychains,
  selectButterflymxExpiredKeychains,
} from '../state/keylessAccess';
import { KeychainCard } from './KeychainCard';

type ListProps = {
  keychains: IntercomKeychain[];
  emptyText: string;
  onOpen?: (keychain: IntercomKeychain) => void;
};

const KeychainList = ({ keychains, emptyText, onOpen }: ListProps) => (
  <LongList
    data={keychains}
    keyExtractor={({ id }) => id}
    contentContainerStyle={styles.content}
    ListEmptyComponent={
      <EmptyBox text={emptyText} icon={<KeyIcon size={32} color={COLOR_BLACK_500} />} />
    }
    renderItem={({ item }) => (
      <KeychainCard keychain={item} onDetails={onOpen && (() => onOpen(item))} />
    )}
  />
);

export function KeylessButterflyActiveKeys() {
  const navigation = useNavigation<ScreenNavigation>();
  return (
    <KeychainList
      keychains={useAppSelector(selectButterflymxActiveKeychains)}
      emptyText="You don't have any active keychains"
      onOpen={(keychain) =>
        navigation.navigate(SCREEN_NAMES.APP_KEYLESS_ACCESS_KEYCHAIN_DETAILS, { keychain })
      }
    />
  );
}

export const KeylessButterflyExpiredKeys = () => (
  <KeychainList
    keychains={useAppSelector(selectButterflymxExpiredKeychains)}
    emptyText="You don't have any expired keychains"
  />
);

const styles = StyleSheet.create({ content: { padding: SPACE.large } });
