import { BarcodeIcon } from 'phosphor-react-native/src/icons/Barcode';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { FormPart } from '@/components/forms/FormPart';
import { SendButton } from '@/components/forms/SendButton';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useHasLargeText } from '@/components/useHasLargeText';
import { getNotificationImageLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import { isLocalAddress } from '@/core/utils/formData';
import { cleanTrackingNumber } from '../data/trackingNumbers';
import { PartHeading } from '../PartHeading';
import type { PackageRecord } from '../records';
import { ResidentHeader } from '../ResidentHeader';
import { useHandScanner } from '../useHandScanner';
import { CarrierChoice } from './CarrierChoice';
import { LocationField } from './LocationField';
import { PhotoTile } from './PhotoTile';
import { Tile } from './Tile';
import { usePackageForm } from './usePackageForm';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    AddPackage: {
      /** The resident's client record. */
      id: number;
      buildingId: number;
      apartment: string;
      clientName: string;
      avatar?: string;
      /** The package to correct. */
      packageData?: PackageRecord;
    };
  }
}

/** Staff register a package for a resident, or correct one. */
export function AddPackage({ route }: ScreenProps<'AddPackage'>) {
  const { avatar, clientName, apartment, buildingId, packageData } = route.params;
  const { form, scan, takeCode } = usePackageForm(route.params);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const hasLargeText = useHasLargeText();
  const { image, location, carrier, perishable } = form.values;

  const scanner = useHandScanner(form, takeCode);
  const changeNumber = (text: string) => {
    // What is pasted may hold more characters than count.
    const number = cleanTrackingNumber(text);
    form.setFieldValue('trackingNumber', scanner.isAtWork() ? number : number.slice(0, 40));
  };

  return (
    <>
      <FormPage
        returnsToTop
        contentStyle={styles.content}
        footer={
          <SendButton form={form} testID="doneButton">
            {packageData ? 'Update Package' : 'Register Package'}
          </SendButton>
        }
      >
        <ResidentHeader avatar={avatar} name={clientName} apartment={apartment} />
        <FormPart form={form} name="image">
          <PartHeading>Features</PartHeading>
          <View testID="featuresContainer" style={styles.tiles}>
            <PhotoTile
              uri={image && !isLocalAddress(image) ? getNotificationImageLink(image) : image}
              onTake={() => setIsSheetOpen(true)}
              onRemove={() => form.setFieldValue('image', '')}
              style={[styles.tile, hasLargeText && styles.whole]}
            />
            <Tile
              testID="scanBarcodeButton"
              label="SCAN BARCODE/QR"
              Icon={BarcodeIcon}
              onPress={scan}
              style={[styles.tile, hasLargeText && styles.whole]}
            />
          </View>
        </FormPart>
        <View>
          <PartHeading>Select location</PartHeading>
          <LocationField
            buildingId={buildingId}
            value={location}
            placeholder="<Location Name>"
            onChange={(name) => form.setFieldValue('location', name)}
          />
        </View>
        <View testID="trackingNumberContainer">
          <PartHeading>Tracking number</PartHeading>
          <FormField
            form={form}
            name="trackingNumber"
            testID="trackingNumberInput"
            accessibilityLabel="Tracking number"
            placeholder="Enter it here"
            autoCapitalize="characters"
            autoCorrect={false}
            {...scanner.field}
            onChangeText={changeNumber}
          />
        </View>
        <FormPart form={form} name="carrier">
          <PartHeading>Select Carrier</PartHeading>
          <CarrierChoice
            value={carrier}
            onChange={(chosen) => form.setFieldValue('carrier', chosen)}
          />
        </FormPart>
        <View testID="perishableDeliveryContainer">
          <SwitchRow
            label="This delivery is perishable"
            hint="(ie. flowers to door)"
            isOn={perishable}
            onChange={(isOn) => form.setFieldValue('perishable', isOn)}
          />
        </View>
        <View testID="additionalCommentContainer">
          <FormField
            form={form}
            name="comment"
            inputType="textarea"
            label="Comment (optional)"
            placeholder="Add any comment regarding the package"
            maxLength={200}
          />
        </View>
      </FormPage>
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        size={1000}
        onPhoto={({ uri }) => form.setFieldValue('image', uri)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { flexGrow: 1, width: '40%' },
  whole: { width: '100%' },
});
