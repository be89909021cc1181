import axios, { type AxiosInstance } from 'axios';
import { ApiService } from '@/core/api/ApiService';
import { config } from '@/core/config';
import { device } from '@/platform/device';
import { createSandbox } from '../../sandbox/app';

/**
 * Answers the app's requests from a fresh sandbox, in process: no port, and nothing of ours is
 * replaced. Call it in `beforeEach`.
 */
export function startSandbox() {
  // There every role may sign in to this edition.
  config.ENVIRONMENT = 'development';
  const sandbox = createSandbox();
  // Nobody is asked for an update unless a test is about that.
  device.appVersion = sandbox.world.versions.latestAvailableVersion;
  const requests: Request[] = [];

  const answer = async (input: RequestInfo | URL, init?: RequestInit) => {
    const request = new Request(input, init);
    requests.push(request.clone());
    const givenUp = new Promise<never>((_, reject) =>
      request.signal.addEventListener('abort', () => reject(request.signal.reason)),
    );
    return Promise.race([sandbox.app.fetch(request), givenUp]);
  };
  const connect = (client: Pick<AxiosInstance, 'defaults'>) => {
    client.defaults.adapter = 'fetch';
    client.defaults.env = { ...client.defaults.env, fetch: answer };
  };
  connect(ApiService);
  connect(axios);

  return { ...sandbox, requests };
}
