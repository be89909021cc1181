import { render } from '@testing-library/react-native';
import { press, see } from '@/testing/person';
import { Modal } from './dialogs/Modal';
import { FaultBoundary } from './FaultBoundary';
import { LayerHost } from './overlay/LayerHost';
import { Text } from './Text';

const record: { name?: string | null } = { name: null };
const Broken = () => <Text>{record.name!.length} letters</Text>;

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => {}));

test('a fault stays where it is, and that part can be tried again', async () => {
  await render(
    <>
      <Text>The rest</Text>
      <FaultBoundary>
        <Broken />
      </FaultBoundary>
    </>,
  );
  await see('The rest');
  record.name = 'Maya';
  await press('Try again');
  await see('4 letters');
});

test('a dialog that can’t be drawn can be closed', async () => {
  record.name = null;
  const close = jest.fn();
  await render(
    <LayerHost>
      <Modal isVisible onBackdropPress={close}>
        <Broken />
      </Modal>
    </LayerHost>,
  );
  await press('Close');
  expect(close).toHaveBeenCalled();
});
