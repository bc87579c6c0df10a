/*
 * Shows the terms by handing their data to the shared document screen.
 */
import { LegalDocumentScreen } from './LegalDocumentScreen';
import { termsDocument } from './termsDocument';

export const TermsAndConditionsScreen = () => <LegalDocumentScreen document={termsDocument} />;
