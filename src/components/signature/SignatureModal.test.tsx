import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { SignatureModal } from './SignatureModal';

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
