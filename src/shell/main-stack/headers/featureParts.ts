import type { ComponentType } from 'react';
import type { HeaderProps } from '@/components/Header';
import { lazyComponent } from '@/components/lazyComponent';
import type { UserRole } from '@/core/session/records';
import type { HeaderPartProps, RightPart } from '../screenLine';

/* The header parts that features bring. While one loads, its place is empty. */
type Left<Props = object> = ComponentType<HeaderProps & HeaderPartProps & Props>;

/** The other party of the open conversation. */
export const ChatHeader: Left<{ userRole: UserRole | null }> = lazyComponent(
  () => import('@/features/messaging-calls/header/ChatHeader').then((module) => module.ChatHeader),
  { isPart: true },
);
/** Calls the other party; 44 wide. */
export const PhoneHeader: ComponentType<HeaderPartProps> = lazyComponent(
  () => import('@/features/messaging-calls/calls/PhoneHeader').then((module) => module.PhoneHeader),
  { isPart: true },
);
/** Signs in to the vendors of locks and out again. */
export const KeylessHeader: RightPart = {
  Part: lazyComponent(
    () =>
      import('@/features/door-access/keyless/KeylessHeader').then((module) => module.KeylessHeader),
    { isPart: true },
  ),
  width: ({ role, canChat }) => 45 + (role === 'Client' && canChat ? 45 : 0),
};
/** The way out of the thermostat account is there while somebody is in it. */
export const SmartHomeHeader: RightPart = {
  Part: lazyComponent(
    () =>
      import('@/features/door-access/smart-home/SmartHomeHeader').then(
        (module) => module.SmartHomeHeader,
      ),
    { isPart: true },
  ),
  width: ({ canChat }) => 45 + (canChat ? 45 : 0),
};
