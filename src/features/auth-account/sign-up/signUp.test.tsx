import { act, render, screen } from '@testing-library/react-native';
import { hideMessage } from '@/core/flashMessage';
import { errorsOf } from '@/core/forms/useForm';
import { App } from '@/shell/App';
import { handleLink } from '@/shell/start/links';
import { press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { createAccount } from './createAccount';
import {
  SIGN_UP_FORM_VALUES,
  validationCommunityCodeSchema,
  validationEmailSchema,
  validationPersonalDataSchema,
} from './forms';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(() => act(hideMessage));

const openLink = (url?: string) => act(() => handleLink(String(url), async () => true));

async function openSignUp() {
  await render(<App />);
  await press('Login');
  await type('Email', 'rosa@example.com');
  await press('Next');
  await press('Self Sign-up', 'link');
}

async function fillAccount(email: string) {
  await type('Email', email);
  await type('Password', 'Abc123');
  await type('Confirm Password ', 'Abc123');
  await press('Set a Password');
}

async function fillPerson() {
  await press('Cancel');
  await type('First Name', 'Rosa');
  await type('Last Name', 'Blum');
  await type('Address', '1200 West Fulton Market');
  await type('Apt#', '305');
  await type('Zip Code', '02134');
  await type('Phone Number', '3125550199');
}

test('leads from a community code to an active account, and loses nothing on the way', async () => {
  await openSignUp();
  await type('Community Code', '9999');
  await press('Next');
  await see('There is no community with this code.');
  await type('Community Code', '003334');
  await press('Next');

  await fillAccount('resident@example.com');
  await fillPerson();
  await press('Create Account');
  await see('Policy is required');
  expect(sandbox.requests.some(({ url }) => url.endsWith('/client'))).toBe(false);

  await press('I agree with the Terms of Service', 'checkbox');
  sandbox.next({ path: '/api/client', status: 500 });
  await press('Create Account');
  await see(/^We don't know whether your account was created/);
  await press('Create Account');
  await see('An account with this email already exists.');

  // Another address, one step back: the rest is still there, also on the third step.
  await press('Close');
  expect(await screen.findByLabelText('Password')).toHaveDisplayValue('Abc123');
  await type('Email', 'rosa@example.com');
  await press('Set a Password');
  expect(await screen.findByLabelText('Phone Number')).toHaveDisplayValue('+1 - 312 - 555 - 0199');
  await press('Create Account');
  await see(/^We sent an email to rosa@example.com\./);

  await press('I have not received an email');
  await type('Email', 'rosa@example.com');
  await press('Resend activation link');
  await see('Please check your email');
  const [expired, valid] = sandbox.world.sent;
  await openLink(expired.link);
  await see('Activation link mismatch.');
  await openLink(valid.link);
  await see('Your account has been activated.');

  // The login is open. The finished draft is gone, and the new account can sign in.
  await type('Email', 'nobody@example.com');
  await press('Next');
  await press('Self Sign-up', 'link');
  expect(await screen.findByLabelText('Community Code')).toHaveDisplayValue('');
  expect(sandbox.world.accounts.at(-1)).toMatchObject({
    email: 'rosa@example.com',
    password: 'Abc123',
  });
});

test('says when the management has to approve the account first', async () => {
  await openSignUp();
  await type('Community Code', '4512');
  await press('Next');
  await fillAccount('rosa@example.com');
  await fillPerson();
  await press('I agree with the Terms of Service', 'checkbox');
  await press('Create Account');
  await see('Congratulations');
  expect(screen.queryByText(/^We sent an email/)).toBeNull();
  expect(screen.queryByRole('button', { name: 'I have not received an email' })).toBeNull();
  await press('Back to Login');
  await see('Login');
});

test('goes on with the code that was typed last, and forgets the password of whoever leaves', async () => {
  await openSignUp();
  sandbox.next({ path: '/api/building/code', delay: 100 });
  await type('Community Code', '3334');
  await press('Next');
  await type('Community Code', '9999');
  await press('Next');
  await see('There is no community with this code.');
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  expect(screen.queryByLabelText('Password')).toBeNull();

  await type('Community Code', '3334');
  await press('Next');
  await fillAccount('rosa@example.com');
  await press('Cancel');
  await press('Close');
  await press('Close');
  await press('Close');
  await press('Next');
  await press('Self Sign-up', 'link');
  await type('Community Code', '3334');
  await press('Next');
  expect(await screen.findByLabelText('Password')).toHaveDisplayValue('');
});

test('creates the account for the corrected address, not for the one before a step back', async () => {
  await openSignUp();
  await type('Community Code', '3334');
  await press('Next');
  await fillAccount('rsoa@example.com');
  await fillPerson();
  await press('I agree with the Terms of Service', 'checkbox');
  sandbox.next({ path: '/api/client', delay: 200 });
  const first = press('Create Account');
  await press('Close');
  await type('Email', 'rosa@example.com');
  await press('Set a Password');
  await press('Create Account');
  await see(/^We sent an email to rosa@example.com\./);
  await first;
  expect(screen.queryByText(/rsoa/)).toBeNull();
});

const rosa = {
  ...SIGN_UP_FORM_VALUES,
  code: '003334',
  email: 'rosa+1@example.com',
  password: 'Abc123',
  confirm: 'Abc123',
  firstName: 'Rosa',
  lastName: 'Blum',
  address: '1 Oak St',
  apartment: '305',
  zipCode: '02134',
  phone: '+1 - 312 - 555 - 0199',
};

test('creates one account for somebody who goes back and sends again meanwhile', async () => {
  const outcomes = await Promise.all([createAccount(rosa), createAccount(rosa)]);
  expect(outcomes).toEqual(Array(2).fill({ email: 'rosa+1@example.com', manualApproval: false }));
  expect(sandbox.requests).toHaveLength(1);
});

test('finds the account of an attempt whose answer was lost', async () => {
  const lost = { ...rosa, email: 'rosa@example.com' };
  sandbox.next({ path: '/api/client', lose: true });
  await expect(createAccount(lost)).rejects.toThrow(/^We don't know/);
  // Whether the management has to approve it stood in that answer.
  const found = { email: 'rosa@example.com', manualApproval: null };
  expect(await createAccount(lost)).toEqual(found);
  const taken = { ...rosa, email: 'resident@example.com' };
  sandbox.next({ path: '/api/client', lose: true });
  await expect(createAccount(taken)).rejects.toThrow(/^We don't know/);
  await expect(createAccount(taken)).rejects.toThrow('An account with this email already exists.');
});

test('sends what the server expects, with the photo as a file', async () => {
  const photo = { uri: 'file:///a.jpg', path: '/a.jpg', name: 'a.jpg', size: 9 };
  await createAccount({ ...rosa, avatar: { ...photo, width: 200, height: 150 } });
  const body: unknown = await sandbox.requests[0].formData();
  const form = [...(body as Iterable<[string, unknown]>)];
  expect(form.slice(0, -1)).toEqual([
    ['street', '1 Oak St'],
    ['zipCode', '2134'],
    ['newsletter', 'true'],
    ['notification', 'true'],
    ['fromFacebook', 'false'],
    ['email', 'rosa+1@example.com'],
    ['firstName', 'Rosa'],
    ['password', 'Abc123'],
    ['lastName', 'Blum'],
    ['apartment', '305'],
    ['code', '3334'],
    ['phone', '3125550199'],
  ]);
  expect(form.at(-1)).toEqual(['avatar', expect.objectContaining({ type: 'image/jpeg' })]);
});

test.each([
  [validationCommunityCodeSchema, { code: '' }, 'Community code is required'],
  [validationCommunityCodeSchema, { code: '12a4' }, 'Community code must be numeric'],
  [validationCommunityCodeSchema, { code: '1234567' }, 'Code is too long'],
  [validationEmailSchema, { email: 'rosa' }, 'Invalid email format'],
  [validationEmailSchema, { email: 'rosa@example' }, 'Email must contain a valid domain'],
  [validationEmailSchema, { password: 'abcdefg12' }, 'Password too weak'],
  [validationEmailSchema, { confirm: '' }, 'Confirm password is required'],
  [validationEmailSchema, { confirm: 'Abc124' }, "Passwords don't match"],
  [validationPersonalDataSchema, { firstName: 'R' }, 'Required at least 2 characters'],
  [validationPersonalDataSchema, { zipCode: '6060a' }, 'Numeric only'],
  [validationPersonalDataSchema, { zipCode: '6060' }, 'At least 5 characters'],
  [validationPersonalDataSchema, { phone: '+1 - 312' }, 'Invalid phone number format'],
])('refuses what a step cannot accept: %#', (schema, values, message) => {
  const valid = { email: 'rosa@example.com', password: 'Abc123', confirm: 'Abc123' };
  const [field] = Object.keys(values);
  expect(errorsOf(schema, { ...SIGN_UP_FORM_VALUES, ...valid, ...values })).toMatchObject({
    [field]: message,
  });
});
