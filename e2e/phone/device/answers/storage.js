/* What the phone keeps when the app ends. `memory` gives it to the next start. */
const { add, commands, keptFiles, later, start } = phone;

const stored = new Map(start.memory?.stored);
add('RNCAsyncStorage', {
  multiGet: (keys, done) =>
    later(() =>
      done(
        null,
        keys.map((key) => [key, stored.get(key) ?? null]),
      ),
    ),
  multiSet(pairs, done) {
    for (const [key, value] of pairs) stored.set(key, value);
    later(() => done(null));
  },
  multiRemove(keys, done) {
    for (const key of keys) stored.delete(key);
    later(() => done(null));
  },
  getAllKeys: (done) => later(() => done(null, [...stored.keys()])),
});

const secrets = new Map(start.memory?.secrets);
commands.memory = () => ({
  stored: [...stored],
  secrets: [...secrets],
  files: keptFiles(),
});
add('ExpoSecureStore', {
  setValueWithKeyAsync: (value, key) => void secrets.set(key, value),
  getValueWithKeyAsync: (key) => secrets.get(key) ?? null,
  deleteValueWithKeyAsync: (key) => void secrets.delete(key),
});
