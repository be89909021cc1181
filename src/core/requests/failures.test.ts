import { failureText, RequestFailure } from './failures';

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
])('after %p a person reads %p', (failure, text) => expect(failureText(failure)).toBe(text));
