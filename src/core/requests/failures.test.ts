import { failureText, RequestFailure } from './failures';

beforeEach(() => void jest.spyOn(console, 'error').mockReset().mockReturnValue());

test.each([
  ['The code is incorrect.', 'The code is incorrect.'],
  [new RequestFailure('refused', { message: 'Busy' }), 'Busy'],
  [' ', 'Something went wrong'],
  // From reading an answer that isn't what the code expects.
  [new TypeError("Cannot read properties of null (reading 'id')"), 'Something went wrong'],
  // From code that loads late, on a bad connection.
  [
    Object.assign(new Error('Loading module /multiLogin.js failed.'), {
      name: 'AsyncRequireError',
    }),
    'Something went wrong',
  ],
  // From the phone's own modules.
  [
    new Error(
      "Call to function 'ExpoCamera.takePicture' has been rejected.\n→ Caused by: No camera",
    ),
    'Something went wrong',
  ],
])('after %p a person reads %p', (failure, text) => expect(failureText(failure)).toBe(text));

test('reports a fault of the code that was caught, once, also from below a text for people', () => {
  const fault = new TypeError("Cannot read properties of null (reading 'id')");
  failureText(new Error('Unable to save', { cause: fault }));
  failureText(fault);
  expect(console.error).toHaveBeenCalledTimes(1);
});
