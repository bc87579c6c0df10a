/*
 * Opens documents in a browser window and notes their addresses on the simulated phone.
 */
import { phone } from './simulatedPhone';

export const shareableAddress = async (file: string) => file;

export const canOpenDocument = async (_address: string) => phone.hasDocumentViewer;

export async function openDocument(address: string) {
  phone.openedDocuments.push(address);
  window.open(address);
}
