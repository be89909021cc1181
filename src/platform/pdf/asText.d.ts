/** See asText.js. */
declare module 'pdfjs-dist/*.mjs' {
  const text: string;
  export default text;
}
