/** Only a browser can ask before a page goes. Gives what lets it go again. */
export const holdPage = () => () => {};
