import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { FormPart } from '@/components/forms/FormPart';
import { SendButton } from '@/components/forms/SendButton';
import { SearchField } from '@/components/lists/SearchField';
import { Loading } from '@/components/Loading';
import { Covered } from '@/components/overlay/Covered';
import { DropdownInput } from '@/components/pickers/DropdownInput';
import { useHasLargeText } from '@/components/useHasLargeText';
import { packagesCarrierItems } from '../data/carriers';
import { LocationField } from '../intake/LocationField';
import { PhotoTile } from '../intake/PhotoTile';
import { useHandScanner } from '../useHandScanner';
import { ResidentScrollableList } from './ResidentScrollableList';
import { useQuickScan } from './useQuickScan';

const PHOTO_SIZE = 1000;

/** Staff register one package after the other from photos of their labels. */
export function QuickScanPackage() {
  const { form, residents, isReading, takePhoto, removePhoto, retakePhoto, ...scan } =
    useQuickScan();
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const scanner = useHandScanner(form);
  const button = [styles.button, useHasLargeText() && styles.wide];
  const openSheet = () => setIsSheetOpen(true);

  const isBusy = isReading || residents.loading === 'first' || form.isSubmitting;
  return (
    // The next package begins when this one is registered, which empties the page.
    <Covered isCovered={form.isSubmitting}>
      <FormPage
        footerStyle={styles.footer}
        contentStyle={styles.content}
        footer={
          <>
            <Button
              bordered
              testID="retakePhoto"
              size="large"
              loading={isBusy}
              style={button}
              onPress={() => {
                retakePhoto();
                openSheet();
              }}
            >
              Retake Photo
            </Button>
            <SendButton form={form} testID="addPackageButton" loading={isBusy} style={button}>
              Add Package
            </SendButton>
          </>
        }
      >
        <FormPart form={form} name="image">
          <View testID="featuresContainer">
            <PhotoTile
              uri={form.values.image?.uri ?? ''}
              onTake={openSheet}
              onRemove={removePhoto}
              style={styles.photo}
            />
            {isReading && <Loading style={styles.reading} />}
          </View>
        </FormPart>
        <LocationField
          value={form.values.location}
          placeholder="Select location"
          emptyText="No locations to select"
          action="Change"
          onChange={(location) => form.setFieldValue('location', location)}
        />
        <FormField
          form={form}
          name="trackingNumber"
          label="Tracking Number"
          placeholder="1234567890"
          autoCorrect={false}
          {...scanner.field}
        />
        <DropdownInput
          label="Carrier"
          placeholder="Carrier"
          data={packagesCarrierItems}
          value={form.values.carrier}
          onChange={({ value }) => form.setFieldValue('carrier', value)}
        />
        <View testID="searchBar">
          <SearchField
            placeholder="Search by name or unit number"
            limit={50}
            delay={500}
            value={scan.searchText}
            onChangeText={scan.setSearchText}
            onSearch={scan.setSearch}
          />
        </View>
        <ResidentScrollableList
          list={residents}
          selected={scan.resident}
          onSelect={scan.setResident}
        />
      </FormPage>
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        opensCamera
        size={PHOTO_SIZE}
        onPhoto={takePhoto}
      />
    </Covered>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  footer: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flex: 1 },
  wide: { flexBasis: '100%' },
  photo: { height: 160 },
  reading: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
