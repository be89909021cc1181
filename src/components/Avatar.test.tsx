import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { photos } from '@/platform/photos';
import defaultPicture from '@/Resources/Img/avatar.png';
import { Avatar } from './Avatar';
import { AvatarCollection } from './AvatarCollection';
import { CheckmarkNote } from './CheckmarkNote';
import { AvatarField } from './forms/AvatarField';
import { LayerHost } from './overlay/LayerHost';

const picture = () => screen.getByTestId('picture');

test('shows the default picture for a photo that is gone, and tries the next one', async () => {
  await render(<Avatar testID="picture" uri="https://a.example/gone.png" />);
  await fireEvent(picture(), 'error');
  expect(picture()).toHaveProp('source', defaultPicture);
  await screen.rerender(<Avatar testID="picture" uri="https://a.example/new.png" />);
  expect(picture()).toHaveProp('source', { uri: 'https://a.example/new.png' });
});

test.each([
  [0, 0, null],
  [3, 3, null],
  [4, 3, '+1'],
  [10, 3, '+7'],
])('of %i people shows %i and counts the others', async (count, shown, counter) => {
  const users = Array.from({ length: count }, (_, id) => ({ id, user: { avatar: 'a.png' } }));
  await render(<AvatarCollection users={users} />);
  expect(screen.queryAllByTestId('avatarCollectionImage')).toHaveLength(shown);
  expect(screen.queryByText(/^[+]/)?.props.children ?? null).toBe(counter);
  expect(screen.queryAllByText('-')).toHaveLength(count ? 0 : 1);
});

test.each([
  [{ lastName: 'Ruiz' }, 'Maya R.'],
  [{ lastName: 'Ruiz', fullName: true }, 'Maya Ruiz'],
  [{ lastName: null }, 'Maya'],
])('names a person of %j "%s"', async (person, name) => {
  await render(<CheckmarkNote firstName="Maya" {...person} />);
  expect(screen.getByText(name)).toBeOnTheScreen();
});

describe('the field for a photo', () => {
  const PICKED = { uri: 'new.jpg', path: 'new.jpg', name: 'new.jpg', size: 1, width: 9, height: 9 };
  const open = jest.spyOn(photos, 'pickPhotos').mockResolvedValue([PICKED]);
  jest.spyOn(photos, 'scalePhoto').mockResolvedValue(PICKED);
  afterEach(() => open.mockClear());

  test.each([
    ['a photo', 'https://a.example/maya.png', { isPhotoDeletionRestricted: true }, 'locked'],
    ['the default one', 'https://a.example/avatar.png', { isPhotoDeletionRestricted: true }, 'new'],
    ['no photo', '', { isPhotoDeletionRestricted: true }, 'new'],
    ['a free photo', 'https://a.example/maya.png', {}, 'new'],
    ['a field that is off', '', { disabled: true }, 'nothing'],
    ['a photo on its way', '', { isUploading: true }, 'nothing'],
  ])('with %s', async (_, value, props, result) => {
    const onChange = jest.fn();
    await render(
      <LayerHost>
        <AvatarField value={value} onChange={onChange} {...props} />
      </LayerHost>,
    );
    await fireEvent.press(screen.getByLabelText('Photo'));
    const chosen = result === 'new' ? [[PICKED]] : [];
    await waitFor(() => expect(onChange.mock.calls).toEqual(chosen));
    expect(screen.queryAllByText(/contact the community administrator/)).toHaveLength(
      result === 'locked' ? 1 : 0,
    );
  });
});
