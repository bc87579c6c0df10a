export { HelpSupportScreen as default } from '@/communication/help-centre/HelpSupportScreen';
