import { CommonActions } from '@react-navigation/native';
import { swallowPresses } from '@/components/overlay/layers';
import type { ScreenName } from '@/core/navigation';
import { closeForGood, moveOn } from '@/core/navigation/moveOn';
import type { ParamsOf, ScreenNavigation } from '@/core/navigation/params';

const OVER: ScreenName[] = [
  'ChecklistInspection',
  'ChecklistInspectionInvestigate',
  'ChecklistGuidedInspectionInvestigate',
  'ChecklistSignatureAddition',
  'APP_CAMERA_VIEW',
];

/** Shows how a checklist has ended. From there every way leads to the list, none into the checklist. */
export const showEnd = <Name extends 'ChecklistFinalView' | 'WebViewer'>(
  navigation: Pick<ScreenNavigation, 'dispatch'>,
  name: Name,
  params: ParamsOf<Name>,
) => {
  // The end has its button in the same place.
  swallowPresses();
  navigation.dispatch((state) => {
    closeForGood(state, OVER);
    const atList = moveOn(state, OVER, { name: 'Tasks' });
    return CommonActions.reset(moveOn(atList, [], { name, params }));
  });
};
