import type { ParamList, ScreenNavigation } from '@/core/navigation/params';

/** Shows how a checklist has ended. From there every way leads to the list, none into the checklist. */
export const showEnd = <Name extends 'ChecklistFinalView' | 'WebViewer'>(
  navigation: Pick<ScreenNavigation, 'reset'>,
  name: Name,
  params: ParamList[Name],
) => navigation.reset({ index: 1, routes: [{ name: 'Tasks' }, { name, params }] });
