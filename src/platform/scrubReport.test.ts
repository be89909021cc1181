import { scrubBreadcrumb, scrubEvent, scrubText } from './scrubReport';

const SECRETS = /ann|example\.com|4f2a|SECRET|Welcome1|parcel/i;

test('a report says what broke and nothing about the person', () => {
  const report = scrubEvent({
    message: 'Sign-in of ann@example.com failed',
    user: { id: '40', email: 'ann@example.com', ip_address: '10.0.0.4' },
    request: { url: 'https://app.test/activate/ann@example.com/4f2a' },
    extra: { config: { headers: { token: 'SECRET' } } },
    exception: {
      values: [
        {
          type: 'Error',
          value: 'GET https://app.test/api/activation/ann%40example.com/4f2a?t=SECRET',
        },
      ],
    },
    breadcrumbs: [
      { category: 'console', message: 'Your parcel is here' },
      { category: 'ui.click', message: 'button[aria-label="Your parcel is here"]' },
      {
        category: 'xhr',
        data: {
          method: 'POST',
          status_code: 401,
          url: '/api/session/ann@example.com?p=Welcome1',
          body: 'Welcome1',
        },
      },
    ],
    spans: [
      {
        description: 'GET https://app.test/api/client/12?token=SECRET',
        data: { 'http.query': 'token=SECRET' },
        span_id: '1',
        trace_id: '2',
        start_timestamp: 0,
      },
    ],
  });
  expect(JSON.stringify(report)).not.toMatch(SECRETS);
  expect(report).toMatchObject({
    user: { id: '40' },
    exception: { values: [{ value: 'GET https://app.test/api/activation/*/*' }] },
    breadcrumbs: [{ data: { method: 'POST', status_code: 401, url: '/api/session/*' } }],
    spans: [{ description: 'GET https://app.test/api/client/*' }],
  });
});

test('what helps to find an error stays', () => {
  expect(scrubText("Cannot read property 'id' of undefined (12:40)")).toBe(
    "Cannot read property 'id' of undefined (12:40)",
  );
  const life = { category: 'app.lifecycle', data: { state: 'background' } };
  expect(scrubBreadcrumb(life)).toMatchObject(life);
});
