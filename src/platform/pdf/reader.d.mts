/** See asText.js. */
declare const text: string;
export default text;
