import { render } from '@testing-library/react-native';
import { ImageIcon } from '@/components/icons/ImageIcon';
import { config } from '@/core/config';
import { getServiceIcon } from './serviceIcons';

const circle = { width: 28, backgroundColor: '#E3B65E' };
afterEach(() => void (config.APP_NAME = 'Ostrevin'));

test('a service has its drawing, and in the brand mostly a picture', async () => {
  config.APP_NAME = 'Other';
  const { getByTestId } = await render(<>{getServiceIcon('massage', circle)}</>);
  expect(getByTestId('CircleIcon')).toHaveStyle(circle);

  config.APP_NAME = 'Ostrevin';
  expect(getServiceIcon('massage')?.type).toBe(ImageIcon);
  expect(getServiceIcon('smarthome')?.type).not.toBe(ImageIcon);
});

test.each(['Massage', 'constructor', '', null])('%j is no service', (key) => {
  expect(getServiceIcon(key)).toBeNull();
});
