import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking, Platform } from 'react-native';
import { hideMessage } from '@/core/flashMessage';
import type { ScreenProps } from '@/core/navigation';
import { FileViewer } from './FileViewer';
import { WebViewer } from './WebViewer';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const openURL = jest.spyOn(Linking, 'openURL');
const navigation = { navigate: jest.fn(), goBack: jest.fn() };
beforeEach(() => {
  openURL.mockReset().mockResolvedValue();
  navigation.navigate.mockReset();
  navigation.goBack.mockReset();
});
afterEach(() => {
  jest.restoreAllMocks();
  // Its timer would keep the test run waiting.
  hideMessage();
});

const webView = () => screen.container.queryAll(({ type }) => type === 'WebView')[0];
const mayLoad = (url: string) => webView().props.onShouldStartLoadWithRequest({ url });

type WebParams = ScreenProps<'WebViewer'>['route']['params'];
const showPage = (params: WebParams) =>
  render(
    <WebViewer {...({ navigation, route: { params } } as unknown as ScreenProps<'WebViewer'>)} />,
  );
const showFile = (uri?: string) =>
  render(
    <FileViewer
      {...({ navigation, route: { params: { uri } } } as unknown as ScreenProps<'FileViewer'>)}
    />,
  );

test.each([
  ['https://vendor.example/login', 'stays in the viewer', []],
  ['vendor-app://back?code=4f2a', 'is only reported', []],
  ['tel:5551234567', 'goes to the phone', ['tel:5551234567']],
  ['http://plain.example/', 'goes to the phone', ['http://plain.example/']],
  ['file:///data/secrets', 'is only reported', []],
])('a page that leads to %s: it %s', async (url, what, opened) => {
  const onNavigationStateChange = jest.fn();
  await showPage({ link: 'vendor.example', onNavigationStateChange });
  expect(webView().props.source).toEqual({ uri: 'https://vendor.example' });

  const stays = what === 'stays in the viewer';
  expect(mayLoad(url)).toBe(stays);
  expect(onNavigationStateChange.mock.calls).toEqual(stays ? [] : [[{ url }]]);
  expect(openURL.mock.calls.flat()).toEqual(opened);
});

test('a plain http page opens unchanged in the browser of the phone', async () => {
  await showPage({ link: 'HTTP://plain.example' });
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalled());
  expect(openURL.mock.calls).toEqual([['HTTP://plain.example']]);
  expect(webView()).toBeUndefined();
});

test('"Complete Task" can be pressed again after a failure, but not after a success', async () => {
  const onAction = jest.fn().mockRejectedValueOnce('The task is closed').mockResolvedValue(null);
  await showPage({ link: 'vendor.example', onAction });
  const press = () => fireEvent.press(screen.getByRole('button'));

  await press();
  await waitFor(() => expect(screen.getByText('Complete Task')).toBeOnTheScreen());
  await press();
  await press();
  expect(onAction).toHaveBeenCalledTimes(2);
});

test('Android hands documents to another app, an iPhone shows them', async () => {
  await showFile('https://files.example/lease.docx');
  expect(webView().props.source).toEqual({ uri: 'https://files.example/lease.docx' });
  await screen.unmount();

  jest.replaceProperty(Platform, 'OS', 'android');
  await showFile('https://files.example/lease.docx');
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  expect(openURL.mock.calls).toEqual([['https://files.example/lease.docx']]);
});

test('a link in a PDF opens the web viewer, and the PDF stays', async () => {
  await showFile('https://files.example/lease.pdf');
  expect(mayLoad('https://cdn.example/lease.pdf')).toBe(true);
  await fireEvent(webView(), 'load');
  expect(mayLoad('https://example.com/terms')).toBe(false);
  expect(navigation.navigate.mock.calls).toEqual([
    ['WebViewer', { link: 'https://example.com/terms', name: 'URL preview' }],
  ]);
});

test('a document that the server refuses can be asked for again', async () => {
  await showFile('https://files.example/lease.pdf');
  await fireEvent(webView(), 'httpError');
  await fireEvent(webView(), 'load');
  expect(screen.getByText('This document could not be loaded.')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Try again'));
  await fireEvent(webView(), 'load');
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a page that gives no answer can be asked for again, and shows when it comes late', async () => {
  jest.useFakeTimers();
  await showPage({ link: 'slow.example' });
  const wait = () => act(async () => jest.advanceTimersByTime(30_000));

  await wait();
  await fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  await wait();
  expect(screen.getByText('This page could not be loaded.')).toBeOnTheScreen();
  await fireEvent(webView(), 'load');
  expect(screen.queryByRole('alert')).toBeNull();
  jest.useRealTimers();
});

test('without a file there is nothing to see', async () => {
  await showFile();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
