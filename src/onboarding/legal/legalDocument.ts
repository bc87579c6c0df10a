/**
 * Describes a legal document as plain data, which LegalDocumentScreen draws, and holds the
 * effective date that both documents share.
 */
export type LegalDocument = {
  title: string;
  /** "YYYY-MM-DD" */
  version: string;
  effectiveDate: string;
  introduction: string[];
  sections: LegalSection[];
};

export type LegalSection = {
  /** With its number. */
  title: string;
  paragraphs?: string[];
  bullets?: string[];
};

export const LEGAL_EFFECTIVE_DATE = '14 August 2026';
