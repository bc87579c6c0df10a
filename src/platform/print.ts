import { printToFileAsync } from 'expo-print';

/** Prints a document to a PDF file of US Letter pages; answers the file's address. Large type is for screens alone. */
export const printToPdf = async (html: string) => (await printToFileAsync({ html, textZoom: 100 })).uri;
