import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { FileViewer } from './FileViewer';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('@/platform/pdf/pdfPage', () => jest.requireActual('@/platform/pdf/pdfPage.android'));
// They run in the web view alone.
jest.mock('@/platform/pdf/texts', () => ({ texts: { library: '', worker: '', reader: '' } }));

beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));
afterEach(() => jest.restoreAllMocks());

const webView = () => screen.container.queryAll(({ type }) => type === 'WebView')[0];

test('Android: a PDF shows in the app, can be asked for again, and its links open the web viewer', async () => {
  const navigation = { navigate: jest.fn(), goBack: jest.fn() };
  const uri = 'https://files.example/lease?note=</script>.PDF?v=2';
  const props = { navigation, route: { params: { uri } } };
  await render(<FileViewer {...(props as unknown as ScreenProps<'FileViewer'>)} />);
  const hear = async (message: object) => {
    await waitFor(() => expect(webView()).toBeDefined());
    await fireEvent(webView(), 'message', { nativeEvent: { data: JSON.stringify(message) } });
  };

  await hear({ event: 'failed' });
  expect(screen.getByText('This document could not be loaded.')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  await hear({ event: 'shown' });
  expect(screen.queryByLabelText('Loading')).toBeNull();

  await hear({ event: 'link', url: 'https://example.com/terms' });
  expect(navigation.navigate.mock.calls).toEqual([
    ['WebViewer', { link: 'https://example.com/terms', name: 'URL preview' }],
  ]);
  // An address can't end the script that it is written into.
  expect(webView().props.source.html).not.toContain('note=</script>');
});
