import { CameraView } from 'expo-camera';

type Props = {
  onReady: () => void;
  /** There is no camera, or it could not be started. */
  onFailure: () => void;
  /** Told again and again for as long as a code is in sight. */
  onCode: (code: string) => void;
};

/** The picture of the back camera, in which codes are looked for. It fills its place. */
export const Scanner = ({ onReady, onFailure, onCode }: Props) => (
  <CameraView
    testID="scanner"
    facing="back"
    mute
    barcodeScannerSettings={{ barcodeTypes: ['qr', 'ean13', 'code128'] }}
    onCameraReady={onReady}
    onMountError={onFailure}
    onBarcodeScanned={({ data }) => onCode(data)}
    style={{ flex: 1 }}
  />
);
