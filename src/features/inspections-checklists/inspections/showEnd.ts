import type { ScreenNavigation } from '@/core/navigation';
import { moveOnTo } from '@/core/navigation/moveOn';

/** From the end of an inspection every way leads to the list. */
export const showInspectionEnd = (navigation: Pick<ScreenNavigation, 'dispatch'>, name: string) =>
  moveOnTo(
    navigation,
    [
      'SingleInternalInspection',
      'CompleteInternalInspection',
      'GuidedInternalInspectionInvestigate',
      'NotGuidedInternalInspectionInvestigate',
      'APP_CAMERA_VIEW',
    ],
    'APP_INSPECTION_FINAL_VIEW',
    { name },
  );
