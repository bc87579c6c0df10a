import { type CoachCertificate } from '@/core/api/records/coachProfile';
import { openProtectedMedia } from '@/core/device/protectedMedia';

export type CertificateDocument = Pick<CoachCertificate, 'document_url' | 'document_name'>;

/** Fails with a sentence for the user. */
export async function openCertificateDocument(
  { document_url, document_name }: CertificateDocument,
  accessToken: string,
) {
  if (!document_url) throw new Error('Upload a certificate document first.');
  await openProtectedMedia(document_url, accessToken, document_name || 'coach-certificate');
}
