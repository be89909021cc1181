/*
 * Device modules that have no JavaScript side of their own. They behave like an empty phone that is
 * online; nothing of this app is ever replaced.
 */
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

jest.mock('react-native/Libraries/Settings/Settings', () => ({ default: { set: () => {} } }));

jest.mock('expo-secure-store', () => {
  const kept = new Map();
  return {
    getItemAsync: async (key) => kept.get(key) ?? null,
    setItemAsync: async (key, value) => void kept.set(key, value),
    deleteItemAsync: async (key) => void kept.delete(key),
  };
});

/* The phone turns its pages; which of them is the open one, the app knows by itself. */
jest.mock('react-native-pager-view', () => {
  const { Component, createElement } = require('react');
  const { View } = require('react-native');
  return class Pager extends Component {
    setPage() {}
    setPageWithoutAnimation() {}
    render() {
      return createElement(View, this.props);
    }
  };
});

/*
 * A phone's form body takes `{ uri, name, type }` for a file and names its own content type. Node's
 * does neither, so an upload tested here would differ from the one a phone sends.
 */
globalThis.FormData = class extends globalThis.FormData {
  getParts() {
    return [...this.entries()];
  }
  append(name, value, ...rest) {
    const isPhoneFile = typeof value?.uri === 'string';
    const file = isPhoneFile && new File([value.uri], value.name, { type: value.type });
    super.append(name, file || value, ...rest);
  }
};

/* Node reads dates that other engines don't. */
require('./e2e/phone/device/strictDates');

/* A screen's code is loaded when it is first shown, and on a busy machine that takes its time. */
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 30_000 });
  return library;
});

/* A flash message hides itself after a while; a test that ends before that must not wait for it. */
afterAll(() => require('@/core/flashMessage').hideMessage());
