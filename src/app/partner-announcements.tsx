export { PartnerAnnouncementsScreen as default } from '@/communication/academy-announcements/PartnerAnnouncementsScreen';
