import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState, type ReactNode } from 'react';
import { LogBox } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { lazyComponent } from '@/components/lazyComponent';
import { LayerHost } from '@/components/overlay/LayerHost';
import { loadFonts } from '@/components/theme/fonts';
import { config, isDevelopment } from '@/core/config';
import { NavigationService } from '@/core/navigation';
import { CardPaymentProvider } from '@/platform/cardPayments';
import { crashReporter } from '@/platform/crashReporter';
import { AppNavigator, loadSignedIn } from './AppNavigator';
import { linking } from './linking';
import { SafeFrame } from './SafeFrame';
import { useStart } from './start/useStart';
import { persistor, store } from './store';

export { persistor, store };

crashReporter.start({
  dataSource: isDevelopment()
    ? config.CRASH_REPORTER_STAGING_URL
    : config.CRASH_REPORTER_PRODUCTION_URL,
  tracesSampleRate: 1,
});

const SimpleConfirmationModal = lazyComponent(
  () =>
    import('@/components/dialogs/SimpleConfirmationModal').then(
      (module) => module.SimpleConfirmationModal,
    ),
  { isPart: true },
);

// Screens hand their callers' functions on in their parameters; nothing stores those.
if (__DEV__) LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const publishableKey = isDevelopment()
  ? config.CARD_PAYMENT_TEST_KEY
  : config.CARD_PAYMENT_LIVE_KEY;

/** A browser measures its window later; the first screen doesn't wait for that. */
const BEFORE_MEASURING = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function App() {
  return (
    <crashReporter.ErrorBoundary>
      <CardPaymentProvider publishableKey={publishableKey}>
        <StatusBar style="light" />
        <Provider store={store}>
          <RestoredGate>
            <SafeAreaProvider initialMetrics={initialWindowMetrics ?? BEFORE_MEASURING}>
              <LayerHost>
                <SafeFrame>
                  <Navigation />
                </SafeFrame>
              </LayerHost>
            </SafeAreaProvider>
          </RestoredGate>
        </Provider>
      </CardPaymentProvider>
    </crashReporter.ErrorBoundary>
  );
}

async function restore() {
  await persistor.restored;
  const { isLoggedIn } = store.getState().session;
  await Promise.all([loadFonts(), isLoggedIn && loadSignedIn()]);
}

/** Nothing in here begins before the stored session has been read back, and what it shows is there. */
function RestoredGate({ children }: { children: ReactNode }) {
  const [isRestored, setIsRestored] = useState(false);
  useEffect(() => {
    void restore().then(() => setIsRestored(true));
  }, []);
  return isRestored ? children : null;
}

function Navigation() {
  const [isReady, setIsReady] = useState(false);
  const question = useStart(isReady);

  return (
    <>
      <NavigationContainer
        ref={(reference) => {
          if (reference) NavigationService.setTopLevelNavigator(reference);
        }}
        linking={linking}
        documentTitle={{ enabled: false }}
        onReady={() => setIsReady(true)}
      >
        <AppNavigator />
      </NavigationContainer>
      {question && (
        <SimpleConfirmationModal
          isVisible
          text={question.text}
          onConfirm={() => question.answer(true)}
          onCancel={() => question.answer(false)}
        />
      )}
    </>
  );
}
