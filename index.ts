import { registerRootComponent } from 'expo';
import { crashReporter } from '@/platform/crashReporter';
import { push } from '@/platform/push';
import { splash } from '@/platform/splash';
import { App } from '@/shell/App';

splash.keep();
// The system shows a push that comes in the background; a tap on it is routed once the app is there.
push.setBackgroundHandler(async ({ messageId }) => console.warn('MessageHandler', messageId));
registerRootComponent(crashReporter.wrapRoot(App));
