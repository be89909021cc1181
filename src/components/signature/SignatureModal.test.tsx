import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { SteadyScrollView } from '../SteadyScrollView';
import { SignatureModal } from './SignatureModal';
import { SignaturePad } from './SignaturePad';

test('an empty pad is no signature', async () => {
  const signOutPackage = jest.fn();
  await render(
    <LayerHost>
      <SignatureModal isVisible signOutPackage={signOutPackage} closeModal={() => {}} />
    </LayerHost>,
  );
  await fireEvent.press(screen.getByText('Confirm'));
  expect(await screen.findByText('Please sign in above')).toBeOnTheScreen();
  expect(signOutPackage).not.toHaveBeenCalled();
});

test('a page stays where it is while somebody signs on it', async () => {
  await render(
    <SteadyScrollView testID="page">
      <SignaturePad />
    </SteadyScrollView>,
  );
  const pad = screen.getByTestId('signaturePad');
  const point = { touchActive: true, currentPageX: 1, currentPageY: 1, currentTimeStamp: 1 };
  const touch = {
    nativeEvent: { locationX: 1, locationY: 1 },
    touchHistory: { touchBank: [point], numberActiveTouches: 1, indexOfSingleActiveTouch: 0 },
  };
  await fireEvent(pad, 'responderGrant', touch);
  expect(screen.getByTestId('page')).toHaveProp('scrollEnabled', false);
  await fireEvent(pad, 'responderRelease', touch);
  expect(screen.getByTestId('page')).not.toHaveProp('scrollEnabled', false);
});
