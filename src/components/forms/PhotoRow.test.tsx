import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { LayerHost } from '@/components/overlay/LayerHost';
import { photos, type Picture } from '@/platform/photos';
import { button, press } from '@/testing/person';
import { Button } from '../Button';
import { PhotoRow } from './PhotoRow';

const picture: Picture = {
  uri: 'file:///new.jpg',
  path: '/new.jpg',
  name: 'new.jpg',
  size: 9,
  width: 4,
  height: 4,
};

test('a photo that is on its way has its place; it brings back no removed one, and can be given up', async () => {
  const scaled: (() => void)[] = [];
  photos.pickPhotos = async () => [{ uri: 'raw', width: 9, height: 9 }];
  photos.scalePhoto = () => new Promise((resolve) => scaled.push(() => resolve(picture)));
  const onInputChange = jest.fn();
  await render(
    <LayerHost>
      <PhotoRow
        value={['door.jpg', 'faucet.jpg']}
        onInputChange={onInputChange}
        maxImagesNumber={4}
      />
      <Button loading={false}>Send</Button>
    </LayerHost>,
  );
  for (const count of [1, 2]) {
    await press('Add photo');
    await press('Choose from library');
    await waitFor(() => expect(scaled).toHaveLength(count));
  }
  expect(screen.queryByRole('button', { name: 'Add photo' })).toBeNull();
  await press('Remove photo 1');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Remove photo' })[0]);
  expect(await button('Send')).toBeBusy();

  scaled.forEach((finish) => finish());
  await waitFor(() => expect(onInputChange).toHaveBeenLastCalledWith(['faucet.jpg', picture]));
  expect(onInputChange).toHaveBeenCalledTimes(2);
  expect(await button('Send')).toBeEnabled();
});

test('stored photos can be looked at, not changed, also those that come late', async () => {
  const rowOf = (...names: string[]) => (
    <LayerHost>
      <PhotoRow value={names} isDisabled withImageGallery />
    </LayerHost>
  );
  await render(rowOf());
  await screen.rerender(rowOf('a/door.jpg'));
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await fireEvent.press(screen.getByRole('button', { name: 'Photo 1 of 1' }));
  expect(await screen.findByLabelText('Picture')).toHaveProp('source', {
    uri: expect.stringMatching(/tolvary-building\/door\.jpg$/),
  });
});
