/** With the value at the end of the list, or without it. */
export const toggled = (list: string[], value: string) =>
  list.includes(value) ? list.filter((one) => one !== value) : [...list, value];
