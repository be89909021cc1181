import type { ScreenProps } from '@/core/navigation';
import { FinalView } from '../rooms/FinalView';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_INSPECTION_FINAL_VIEW: { name: string };
  }
}

/** The good end of an inspection. */
export const InspectionFinalView = ({
  navigation,
  route,
}: ScreenProps<'APP_INSPECTION_FINAL_VIEW'>) => (
  <FinalView
    title={`"${route.params.name}" Completed Successfully!`}
    onClose={() => navigation.reset({ index: 0, routes: [{ name: 'InternalInspections' }] })}
  />
);
