import { isChosen, type MonthYear, monthText, parseMonthYear } from '@/coach-profile/shared/months';
import { type CoachCertificate, type CoachCertificateDetails } from '@/core/api/records/coachProfile';
import { type PickedImageUpload } from '@/core/device/pickedImage';

type CertificateForm = {
  name: string;
  issuer: string;
  issued: MonthYear;
  /** Picked, and not saved yet. */
  document: PickedImageUpload | undefined;
};

export const certificateFormOf = (certificate?: CoachCertificate): CertificateForm => ({
  name: certificate?.name ?? '',
  issuer: certificate?.issuer ?? '',
  issued: parseMonthYear(certificate?.issued_at),
  document: undefined,
});

/** One that is stored may do without a document. */
export function certificateComplaint({ name, issuer, issued, document }: CertificateForm, isNew: boolean) {
  if (!name.trim()) return 'Enter the certification or licence name.';
  if (!issuer.trim()) return 'Enter the issuing organisation.';
  if (!issued.month !== !issued.year) return 'Select both the issue month and year.';
  return isNew && !document ? 'Upload the certificate document.' : undefined;
}

export const certificateDetails = ({ name, issuer, issued }: CertificateForm): CoachCertificateDetails => ({
  name: name.trim(),
  issuer: issuer.trim(),
  issued_at: isChosen(issued) ? monthText(issued) : null,
});
