import type { ScreenNavigation } from '@/core/navigation';

/** From the end of an inspection every way leads to the list, none back into it. */
export const showInspectionEnd = (navigation: Pick<ScreenNavigation, 'reset'>, name: string) =>
  navigation.reset({
    index: 1,
    routes: [
      { name: 'InternalInspections' },
      { name: 'APP_INSPECTION_FINAL_VIEW', params: { name } },
    ],
  });
