import { askBeforeUnload } from './unload.web';

jest.mock('./browserTabs', () => ({ belongsToOthers: () => false }));

test('a step that is done leaves the question of the form below it in place', () => {
  const page = new EventTarget();
  Object.assign(globalThis, {
    addEventListener: page.addEventListener.bind(page),
    removeEventListener: page.removeEventListener.bind(page),
  });
  const asks = () => !page.dispatchEvent(new Event('beforeunload', { cancelable: true }));

  const endForm = askBeforeUnload();
  const endStep = askBeforeUnload();
  endStep();
  expect(asks()).toBe(true);
  endForm();
  expect(asks()).toBe(false);
});
