/** Whether two plain values say the same, also when one of them comes from the device or the server. */
export const isSame = (one: unknown, other: unknown) =>
  Object.is(one, other) || JSON.stringify(one) === JSON.stringify(other);
