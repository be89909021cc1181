import { PlusCircleIcon } from 'phosphor-react-native/src/icons/PlusCircle';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CheckBox } from '@/components/CheckBox';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { LongList } from '@/components/LongList';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_500,
  COLOR_RED_200,
  COLOR_RED_500,
} from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { removePackage } from '../api';
import { isReceived } from '../data/packageTexts';
import type { PackageRecord, PackagesSettings } from '../records';
import { ContactBlock } from './ContactBlock';
import { DeleteModal } from './DeleteModal';
import { PackageCard } from './PackageCard';
import { SignOutModal } from './SignOutModal';
import type { ProofKind } from './SignOutPackages';
import { useResidentPackages } from './useResidentPackages';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ResidentInfo: {
      /** The resident's client record. */
      id: number;
      buildingId: number;
      clientName: string;
      apartment: string;
      avatar?: string;
      phone?: string;
      email?: string;
      inHouse?: boolean;
      settings?: PackagesSettings;
    };
  }
}

const MANAGERS = ['Manager', 'Administrator', 'PropertyManager', 'ShiftManager'];

/** The packages of one resident: to take in, to hand over, to delete. */
export function ResidentInfo({ navigation, route }: ScreenProps<'ResidentInfo'>) {
  const { id, buildingId, clientName, apartment, avatar, phone, email, inHouse, settings } =
    route.params;
  const role = useAppSelector(selectUserRole);
  const { packageRoomAvailable, packagesD2DAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { packages, selected, isDoorToDoor, loading, error, ...list } = useResidentPackages(
    id,
    buildingId,
  );
  const [openModal, setOpenModal] = useState<'delete' | 'method' | null>(null);
  const closeModal = () => setOpenModal(null);
  useFailureMessage(error, packages.length > 0);

  const resident = { id, buildingId, clientName, apartment, avatar, settings };
  const addPackage = () =>
    navigation.navigate(SCREEN_NAMES.APP_ADD_PACKAGE, { ...resident, onGoBack: list.add });
  const open = (packageData: PackageRecord) =>
    navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, {
      clientId: id,
      packageData,
      settings,
      onGoBack: (changed, action) =>
        action === 'remove' ? list.remove([changed.id]) : list.replace(changed),
    });
  const signOut = (mode?: ProofKind) =>
    navigation.navigate(SCREEN_NAMES.APP_SIGN_OUT_PACKAGES, {
      packages: selected,
      mode,
      onGoBack: () => {
        list.select([]);
        void list.refresh();
      },
    });
  const { submit: remove, isSubmitting } = useSubmit(async () => {
    const ids = selected.map((one) => one.id);
    try {
      await removePackage({ ids });
      list.remove(ids);
      showMessage({ type: 'success', message: 'Packages deleted successfully' });
    } finally {
      closeModal();
    }
  });

  const isEmpty = packages.length === 0;
  const count = selected.length > 0 ? `(${selected.length})` : '';
  const canSignOut =
    selected.length > 0 && !selected.some((one) => one.signature || isReceived(one));
  const showsInHouse = !loading && !error && !isDoorToDoor && MANAGERS.includes(role ?? '');
  return (
    <View style={styles.page}>
      <LongList
        data={packages}
        keyExtractor={(one) => String(one.id)}
        renderItem={({ item }) => (
          <PackageCard
            packageData={item}
            settings={settings}
            isSelected={selected.includes(item)}
            onOpen={() => open(item)}
            onToggle={() => list.toggle(item.id)}
          />
        )}
        ListHeaderComponent={
          <View style={styles.top}>
            <ContactBlock
              {...{ avatar, apartment, phone, email }}
              name={clientName}
              inHouse={showsInHouse ? Boolean(inHouse) : undefined}
            />
            <Button size="medium" style={[styles.dark, styles.add]} onPress={addPackage}>
              <PlusCircleIcon size={20} color={COLOR_BASE_WHITE} />
              Add package
            </Button>
            <View style={styles.head}>
              <Text style={styles.column}>Package</Text>
              <Text style={styles.heading}>
                {isDoorToDoor && packagesD2DAvailable ? 'Delivery' : 'Checkout'}
              </Text>
              {!isEmpty && (
                <CheckBox
                  size="large"
                  accessibilityLabel="All packages"
                  checked={selected.length === packages.length}
                  onPress={() => list.select(selected.length < packages.length ? packages : [])}
                />
              )}
            </View>
          </View>
        }
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : error ? (
            <LoadFailure error={error} onRetry={list.retry} />
          ) : (
            <Text style={styles.empty}>Currently, the resident has no parcels</Text>
          )
        }
        style={styles.page}
      />
      {!isEmpty && (
        <ScrollViewFooter style={styles.footer}>
          <Button
            size="large"
            disabled={!count}
            style={[styles.half, Boolean(count) && styles.red]}
            placeholderStyle={count ? styles.redText : styles.blackText}
            onPress={() => setOpenModal('delete')}
          >
            {`Delete ${count}`.trim()}
          </Button>
          <Button
            size="large"
            disabled={!canSignOut}
            style={[styles.half, canSignOut && styles.dark]}
            onPress={() =>
              isDoorToDoor || packageRoomAvailable ? signOut() : setOpenModal('method')
            }
          >
            {`Sign out ${canSignOut ? count : ''}`.trim()}
          </Button>
        </ScrollViewFooter>
      )}
      <DeleteModal
        isVisible={openModal === 'delete'}
        isDeleting={isSubmitting}
        onConfirm={remove}
        onCancel={closeModal}
      />
      <SignOutModal
        isVisible={openModal === 'method'}
        onClose={closeModal}
        onChoose={(mode) => signOut(mode)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { gap: 16, paddingTop: 16, paddingHorizontal: 16 },
  dark: { backgroundColor: COLOR_BLACK_800 },
  add: { gap: 8 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_500,
  },
  column: { flex: 1, fontWeight: 'bold' },
  heading: { fontWeight: 'bold' },
  empty: { marginTop: 32, color: COLOR_BLACK_500, textAlign: 'center' },
  footer: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  red: { backgroundColor: COLOR_RED_200 },
  redText: { color: COLOR_RED_500, fontSize: 18 },
  blackText: { color: COLOR_BLACK_800, fontSize: 18 },
});
