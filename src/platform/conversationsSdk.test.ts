import { startClient } from './conversationsSdk';
import { Emitter } from './emitter';

class MockClient extends Emitter<Record<string, (details?: object) => void>> {
  static newest: MockClient;
  shutdown = jest.fn(async () => {});
  constructor() {
    super();
    MockClient.newest = this;
  }
}
jest.mock('@twilio/conversations', () => ({
  get Client() {
    return MockClient;
  },
}));

test('a client is there once it has started; one that cannot start gives up for good', async () => {
  const started = startClient('token');
  MockClient.newest.emit('initialized');
  expect(await started).toBe(MockClient.newest);

  const failed = startClient('token');
  MockClient.newest.emit('initFailed', { error: { message: 'Socket error: ENOTFOUND' } });
  await expect(failed).rejects.toThrow('The connection was lost.');
  expect(MockClient.newest.shutdown).toHaveBeenCalled();
});
