import type { PackagesSettings } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    ResidentInfo: {
      id: number;
      buildingId: number;
      avatar?: string;
      clientName: string;
      apartment: string;
      phone?: string;
      email?: string;
      inHouse?: boolean;
      settings: PackagesSettings;
    };
    AddPackage: {
      id: number;
      buildingId: number;
      apartment: string;
      clientName: string;
      /** The package to edit. */
      packageData?: unknown;
      avatar?: string;
      settings: PackagesSettings;
      onGoBack?: () => void;
    };
    PreviewPackage: {
      clientId?: number;
      packageData?: unknown;
      packageId?: number | string;
      settings?: PackagesSettings;
      onGoBack?: () => void;
    };
    ScanCode: { onGoBack: (code: string) => void };
    APP_SIGN_OUT_PACKAGES: { packages: unknown[]; onGoBack: () => void; mode?: string };
    APP_QUICK_SCAN_PACKAGE: { settings: PackagesSettings; goBack?: () => void };
    APP_REQUEST_PACKAGES: { packages: unknown[]; settings: PackagesSettings; onGoBack: () => void };
    PackageSettings: { settings: PackagesSettings };
  }
}
