import { CommonActions } from '@react-navigation/native';
import type { ScreenNavigation } from '@/core/navigation';
import { closeForGood, moveOn } from '@/core/payments/moveOn';

const SCREENS = [
  'SingleInternalInspection',
  'CompleteInternalInspection',
  'GuidedInternalInspectionInvestigate',
  'NotGuidedInternalInspectionInvestigate',
  'APP_CAMERA_VIEW',
] as const;

/** From the end of an inspection every way leads to the list, also a browser's: none back into it. */
export const showInspectionEnd = (navigation: Pick<ScreenNavigation, 'dispatch'>, name: string) =>
  navigation.dispatch((state) => {
    closeForGood(state, [...SCREENS]);
    const end = { name: 'APP_INSPECTION_FINAL_VIEW', params: { name } } as const;
    return CommonActions.reset(moveOn(state, [...SCREENS], end));
  });
