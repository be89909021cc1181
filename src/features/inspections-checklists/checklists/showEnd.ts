import { CommonActions } from '@react-navigation/native';
import type { ScreenName } from '@/core/navigation';
import { closeForGood } from '@/core/navigation/moveOn';
import type { ParamsOf, ScreenNavigation } from '@/core/navigation/params';

const OVER: ScreenName[] = [
  'ChecklistInspection',
  'ChecklistInspectionInvestigate',
  'ChecklistGuidedInspectionInvestigate',
  'ChecklistSignatureAddition',
  'APP_CAMERA_VIEW',
];

/**
 * Shows how a checklist has ended, above the list that it was opened from: every way leads there, none
 * into the checklist. Another one that lies below, since a notice was tapped, stays as it is.
 */
export const showEnd = <Name extends 'ChecklistFinalView' | 'WebViewer'>(
  navigation: Pick<ScreenNavigation, 'dispatch'>,
  name: Name,
  params: ParamsOf<Name>,
) => {
  navigation.dispatch((state) => {
    const place = state.routes.findLastIndex((route) => route.name === 'Tasks') + 1;
    closeForGood({ ...state, routes: state.routes.slice(place) }, OVER);
    const routes = [...state.routes.slice(0, place), { name, params }];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
};
