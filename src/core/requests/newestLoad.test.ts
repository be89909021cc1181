import { newestLoad } from './newestLoad';

const later = () => {
  let answer!: (text: string) => void;
  let fail!: (text: string) => void;
  const promise = new Promise<string>((resolve, reject) => {
    answer = resolve;
    fail = reject;
  });
  return { promise, answer, fail };
};

function start() {
  const load = newestLoad();
  const kept: string[] = [];
  const spinner: boolean[] = [];
  const ask = (question?: string) => {
    const request = later();
    const done = load({
      request: () => request.promise,
      onAnswer: (text) => kept.push(text),
      onLoading: (isLoading) => spinner.push(isLoading),
      question,
    }).catch(() => {});
    return { ...request, done };
  };
  return { ask, kept, spinner };
}

test('keeps an earlier good answer when the newer load fails, and never an older one after a newer', async () => {
  const { ask, kept, spinner } = start();
  const [first, second, third] = [ask(), ask(), ask()];
  second.answer('second');
  await second.done;
  first.answer('first');
  third.fail('Down');
  await Promise.all([first.done, third.done]);
  expect(kept).toEqual(['second']);
  expect(spinner).toEqual([true, true, true, false]);
});

test('drops the answer to a question that nobody asks any more', async () => {
  const { ask, kept } = start();
  const [old, now] = [ask('faucet'), ask('door')];
  old.answer('faucet');
  now.fail('Down');
  await Promise.all([old.done, now.done]);
  expect(kept).toEqual([]);
});
