import { newFile } from './newFile';

/** A browser can't write PDF by itself: the document stays HTML, and is shared as such. */
export const printToPdf = (html: string) => newFile('Print', new Blob([html], { type: 'text/html' }), 'html');
