/** Only a browser can ask before a page goes. Gives what ends that. */
export const askBeforeUnload = () => () => {};
