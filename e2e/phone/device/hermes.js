/*
 * Makes Node's engine as poor as Hermes: takes away the globals that Hermes lacks and adds its own few.
 */
const HERMES =
  `AggregateError Array ArrayBuffer BigInt BigInt64Array BigUint64Array Boolean DataView Date
  Error EvalError FinalizationRegistry Float32Array Float64Array Function Infinity Int16Array Int32Array
  Int8Array Intl Iterator JSON Map Math NaN Number Object Promise Proxy RangeError ReferenceError Reflect RegExp Set
  String Symbol SyntaxError TypeError URIError Uint16Array Uint32Array Uint8Array Uint8ClampedArray WeakMap
  WeakRef WeakSet decodeURI decodeURIComponent encodeURI encodeURIComponent escape eval globalThis isFinite
  isNaN parseFloat parseInt undefined unescape
  setTimeout setInterval clearTimeout clearInterval queueMicrotask performance`.split(/\s+/);
for (const name of Object.getOwnPropertyNames(globalThis)) {
  if (!HERMES.includes(name)) delete globalThis[name];
}

/* Missing in Hermes for React Native 0.88, as a comparison with the real engine has shown. */
const MISSING = `Array.fromAsync Array.prototype.toSorted Uint8Array.prototype.__proto__.toSorted
  Uint8Array.prototype.__proto__.toReversed Uint8Array.prototype.__proto__.with RegExp.escape
  RegExp.prototype.unicodeSets JSON.rawJSON JSON.isRawJSON
  Intl.supportedValuesOf Intl.PluralRules Intl.RelativeTimeFormat Intl.ListFormat
  Intl.Locale Intl.DisplayNames Intl.Segmenter Intl.DurationFormat ArrayBuffer.prototype.resize
  ArrayBuffer.prototype.transfer ArrayBuffer.prototype.transferToFixedLength`.split(/\s+/);
for (const path of MISSING) {
  const names = path.split('.');
  const name = names.pop();
  // Walks to the object that holds the last name. "Uint8Array.prototype.__proto__.with" ends at
  // the prototype that all typed arrays share, so they all lose `with`. Each step before the last
  // name has to exist, or the walk throws.
  const owner = names.reduce((object, key) => object[key], globalThis);
  delete owner[name];
}

// React Native's JavaScript recognises Hermes by this object.
globalThis.HermesInternal = {
  hasPromise: () => true,
  enablePromiseRejectionTracker() {},
  getRuntimeProperties: () => ({ 'OSS Release Version': 'for RN 0.88.2' }),
};
globalThis.atob = (text) => String(host.atob(text));
globalThis.btoa = (text) => String(host.btoa(text));
globalThis.TextEncoder = class TextEncoder {
  encoding = 'utf-8';
  encode(text = '') {
    // Copies the bytes into an array of this global's own Uint8Array, whatever kind of list the
    // host gives.
    return Uint8Array.from(host.encode(String(text)));
  }
};
globalThis.TextDecoder = class TextDecoder {
  #label;
  #options;
  constructor(label = 'utf-8', options = {}) {
    this.#label = label;
    this.#options = options;
  }
  decode(bytes = new Uint8Array(0)) {
    // A view may cover only a part of its buffer: one with offset 4 and length 3 decodes just
    // those three bytes. Anything else, such as an ArrayBuffer, is taken whole.
    const view = ArrayBuffer.isView(bytes)
      ? new Uint8Array(bytes.buffer, bytes.byteOffset, bytes.byteLength)
      : new Uint8Array(bytes);
    return host.decode(view, { ...this.#options }, this.#label);
  }
};
