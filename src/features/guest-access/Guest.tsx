import type { ScreenProps } from '@/core/navigation';
import { GuestInfoForm } from './guest/GuestInfoForm';
import { GuestNotesForm } from './guest/GuestNotesForm';
import { GuestPermissionForm } from './guest/GuestPermissionForm';
import { GuestProfile } from './guest/GuestProfile';
import { GuestTypeForm } from './guest/GuestTypeForm';
import type { StepParams } from './guest/step';
import type { GuestRecord } from './records';

const STEPS = {
  guestInfo: GuestInfoForm,
  guestType: GuestTypeForm,
  guestNotes: GuestNotesForm,
  guestPermission: GuestPermissionForm,
};
export type GuestStep = keyof typeof STEPS;

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Without a guest, the profile is that of a new one. */
    AddGuest: { viewMode: 'default'; guest?: GuestRecord } | ({ viewMode: GuestStep } & StepParams);
  }
}

/** A resident's guest, or a step of the guest's form above it. */
export function Guest({ route: { params }, navigation }: ScreenProps<'AddGuest'>) {
  if (params.viewMode === 'default') {
    return <GuestProfile guest={params.guest} navigation={navigation} />;
  }
  const Step = STEPS[params.viewMode];
  return <Step params={params} goBack={navigation.goBack} />;
}
