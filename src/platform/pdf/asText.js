const babel = require('@expo/metro-config/babel-transformer');

/** Scripts for the page that shows a PDF. The app doesn't run them, so they come into it as texts. */
const TEXTS = /[/\\](pdfjs-dist[/\\].*[.]min|pdf[/\\]reader)[.]mjs$/;

/** With a single other letter in it, a text takes twice the room in the app. */
const toAscii = (script) =>
  script.replace(
    /[\u0080-\uffff]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

module.exports = {
  ...babel,
  transform: (file) =>
    babel.transform(
      TEXTS.test(file.filename)
        ? { ...file, src: `export default ${JSON.stringify(toAscii(file.src))};` }
        : file,
    ),
};
