import library from 'pdfjs-dist/legacy/build/pdf.min.mjs';
import worker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';
import reader from './reader.mjs';

/** The scripts of the page that draws a PDF: 2 MB, so they are loaded with the first one. */
export const texts = { library, worker, reader };
