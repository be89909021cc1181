import type { ScreenNavigation, ScreenProps } from '@/core/navigation';
import { FinalView } from '../rooms/FinalView';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_INSPECTION_FINAL_VIEW: { name: string };
  }
}

/** From the end of an inspection every way leads to the list, none back into it. */
export const showInspectionEnd = (navigation: Pick<ScreenNavigation, 'reset'>, name: string) =>
  navigation.reset({
    index: 1,
    routes: [
      { name: 'InternalInspections' },
      { name: 'APP_INSPECTION_FINAL_VIEW', params: { name } },
    ],
  });

export const InspectionFinalView = ({
  navigation,
  route,
}: ScreenProps<'APP_INSPECTION_FINAL_VIEW'>) => (
  <FinalView
    title={`"${route.params.name}" Completed Successfully!`}
    onClose={() => navigation.reset({ index: 0, routes: [{ name: 'InternalInspections' }] })}
  />
);
