/*
 * Drives the whole app against a sandbox, from the welcome screen through the recovery forms to a
 * new password, and checks what the person sees as well as what the sandbox recorded. openForgot
 * brings a test to the recovery form. The last test skips the screens and looks at the request
 * paths alone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { hideMessage } from '@/core/flashMessage';
import { App } from '@/shell/App';
import { handleLink } from '@/shell/start/links';
import { press, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { sendActivationEmail, sendRecoveryEmail } from '../api';

const EMAIL = 'resident@example.com';

let sandbox: ReturnType<typeof startSandbox>;
// A new sandbox for each test keeps accounts, sent e-mails and requests from leaking into the next
// one.
beforeEach(() => {
  sandbox = startSandbox();
});

afterEach(() => act(hideMessage));

const openLink = (url: string) => act(() => handleLink(url, async () => true));

/** From the welcome screen to the form for a forgotten password. */
async function openForgot() {
  await render(<App />);
  await press('Login');
  // This has to be the address of a usable account, or the sign-in form would not go on to the
  // step with the link.
  await type('Email', EMAIL);
  await press('Next');
  await press('Forgot password', 'link');
  await screen.findByText('Reset Password');
}

/** The key is labelled "Send" there. */
const pressReturn = async (label: string) =>
  fireEvent(await screen.findByLabelText(label), 'submitEditing');

async function choosePassword(password: string, confirm = password) {
  await type('Password', password);
  await type('Confirm password', confirm);
  await press('Confirm');
}

test('leads from a forgotten password to a new one, also when the first e-mail went astray', async () => {
  await openForgot();
  // The address from the sign-in is not carried over, so it is typed again here, and once more on
  // the resend form.
  await type('Email', EMAIL);
  await pressReturn('Email');
  await press('Resend Instructions');
  await type('Email', EMAIL);
  await pressReturn('Email');
  await screen.findByRole('button', { name: 'Back to Login' });

  // The links stand in the order of sending: the first comes from the recovery form, the second
  // from the resend form.
  const [expired, valid] = sandbox.world.sent.map(({ link }) => String(link));
  await openLink(expired);
  // Five characters are refused as weak, while 'Abc123' with six is accepted further down.
  await choosePassword('Abc12');
  expect(await screen.findByText('Password too weak')).toBeOnTheScreen();
  await choosePassword('Abc123', 'Abc124');
  expect(await screen.findByText("Passwords don't match")).toBeOnTheScreen();
  await choosePassword('Abc123');
  expect(await screen.findByText(/This link has expired/)).toBeOnTheScreen();
  // The refused link must leave the typed password in place, since the next Confirm is pressed
  // without typing it again.
  expect(screen.getByLabelText('Password')).toHaveDisplayValue('Abc123');

  await openLink(valid);
  // Even with the lose option set for this PUT, the screen must report success and the account
  // must hold the new password.
  sandbox.next({ path: '/api/password', method: 'PUT', lose: true });
  await press('Confirm');
  expect(await screen.findByText('Your password has been changed successfully')).toBeOnTheScreen();
  expect(await screen.findByRole('button', { name: 'Login' })).toBeOnTheScreen();
  expect(sandbox.world.accounts[0].password).toBe('Abc123');

  // Its work is done: the phone may hand it over again without any effect.
  await openLink(valid);
  await screen.findByText(/^This link has been used already/);
  expect(screen.queryByLabelText('Confirm password')).toBeNull();
});

test.each([
  ['nobody@example.com', /^Unfortunately, we don’t have an account associated with this email/],
  ['deactivated@example.com', /^Your account has been deactivated.* for assistance/],
  [EMAIL, 'Something went wrong'],
])('says why %s gets no e-mail, and keeps the address', async (email, text) => {
  await openForgot();
  // Only the third address gets as far as the recovery request and meets this 409. The other two
  // are turned away by the status check before it.
  sandbox.next({ path: '/api/password', status: 409 });
  await type('Email', email);
  await press('Send Verification Email');
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.getByLabelText('Email')).toHaveDisplayValue(email);
  expect(sandbox.world.sent).toEqual([]);

  // The reason lies over the button, so it goes as soon as the address changes.
  await type('Email', 'other@example.com');
  await waitFor(() => expect(screen.queryByText(text)).toBeNull());
});

test('puts any address into a path as one segment, an ordinary one as it was typed', async () => {
  const attempts = [sendRecoveryEmail('a+b@example.com'), sendActivationEmail('a/b?c%20d@x.com')];
  // Only the requested paths matter here, so the test goes on even if an attempt is rejected.
  await Promise.allSettled(attempts);
  // A slash becomes %2F and a question mark %3F. The percent sign itself becomes %25, so a typed
  // %20 turns into %2520, while + and @ stay as they are.
  expect(sandbox.requests.map(({ url }) => new URL(url).pathname)).toEqual([
    '/api/password/a+b@example.com',
    '/api/activation/resend/a%2Fb%3Fc%2520d@x.com',
  ]);
});
