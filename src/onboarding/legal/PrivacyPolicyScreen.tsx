/*
 * Shows the privacy notice by handing its data to the shared document screen.
 */
import { LegalDocumentScreen } from './LegalDocumentScreen';
import { privacyDocument } from './privacyDocument';

export const PrivacyPolicyScreen = () => <LegalDocumentScreen document={privacyDocument} />;
