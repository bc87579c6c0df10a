export { PartnerAnnouncementCreateScreen as default } from '@/communication/announcement-editor/PartnerAnnouncementCreateScreen';
