/*
 * Renders the gallery in a layer host and shrinks its list from three pictures to one and then to
 * none while it stays open.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '../overlay/LayerHost';
import { ImagesGallery } from './ImagesGallery';

const PICTURES = ['lift', 'lobby', 'roof'].map((id) => ({ id, image: `https://a.example/${id}` }));

test('pictures that go away while they are shown leave the rest, and the way out', async () => {
  const onCloseModal = jest.fn();
  const gallery = (count: number) => (
    <LayerHost>
      <ImagesGallery images={PICTURES.slice(0, count)} isModalOpen onCloseModal={onCloseModal} />
    </LayerHost>
  );
  await render(gallery(3));
  // Choosing the last dot sets the index to 2, which lies past the end of both shorter lists
  // below.
  await fireEvent.press(screen.getByLabelText('3 of 3'));
  expect(screen.getByLabelText('3 of 3')).toBeSelected();

  // With one picture left, index 2 has the remainder 0, so the first picture shows.
  await screen.rerender(gallery(1));
  expect(screen.getByLabelText('Picture')).toHaveProp('source', { uri: PICTURES[0]!.image });
  await screen.rerender(gallery(0));
  expect(screen.queryByLabelText('Picture')).toBeNull();
  await fireEvent.press(screen.getByLabelText('Close'));
  expect(onCloseModal).toHaveBeenCalledTimes(1);
});
