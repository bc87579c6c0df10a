import { RECEIPTS, watchLoginEnd } from '@/core/device/traces';
import { OvertakenError } from '@/core/session/OvertakenError';
import { referenceOf } from '@/payments/paymentIds';
import { deleteFile, documentFolder, makeFolder, moveFile } from '@/platform/files';
import { printToPdf } from '@/platform/print';
import { shareFile } from '@/platform/share';
import { readShippedImage } from '@/platform/shippedImage';

import { buildReceiptHtml, type ReceiptDetails } from './receiptDocument';

/**
 * Keeps the receipt on the phone, one file for each payment, and lets the user send it on or save it elsewhere. Answers
 * whether they did. Fails with a sentence for them.
 */
export async function downloadReceiptPdf(details: ReceiptDetails) {
  const hasLoginEnded = watchLoginEnd();
  const html = buildReceiptHtml(details, await getReceiptLogoSource());
  if (!documentFolder) throw new Error('Receipt storage is not available on this device.');
  const printed = await printToPdf(html);

  const folder = documentFolder + RECEIPTS;
  const uri = `${folder}kevrando-receipt-${sanitizeFileName(referenceOf(details))}.pdf`;
  await makeFolder(folder);
  await deleteFile(uri);
  await moveFile(printed, uri);
  if (hasLoginEnded()) {
    await deleteFile(uri);
    throw new OvertakenError();
  }
  return { uri, completed: await shareFile(uri, 'Kevrando payment receipt') };
}

/** References come from records, and must not lead to another folder. */
const sanitizeFileName = (reference: string) => reference.replaceAll(/[^a-z\d-]/gi, '-').slice(-48) || 'receipt';

const getReceiptLogoSource = async () =>
  `data:image/webp;base64,${await readShippedImage(require('../../../assets/images/kevrando-logo.webp'))}`;
