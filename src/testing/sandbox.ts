import { config } from '@/core/config';
import { endsWithin } from '@/core/requests/endsWithin';
import { device } from '@/platform/device';
import { http } from '@/platform/http';
import { createSandbox } from '../../sandbox/app';

/**
 * Answers the app's requests from a fresh sandbox, in process: no port, and nothing of ours is
 * replaced. Call it in `beforeEach`.
 */
export function startSandbox(options?: Parameters<typeof createSandbox>[0]) {
  // There every role may sign in to this edition.
  config.ENVIRONMENT = 'development';
  const sandbox = createSandbox(options);
  // Nobody is asked for an update unless a test is about that.
  device.appVersion = sandbox.world.versions.latestAvailableVersion;
  const requests: Request[] = [];

  http.send = async ({ url, timeout, ...init }) => {
    const request = new Request(url, init);
    requests.push(request.clone());
    const answer = await endsWithin(timeout, Promise.resolve(sandbox.app.fetch(request)));
    return { status: answer.status, text: await answer.text() };
  };

  return { ...sandbox, requests };
}
