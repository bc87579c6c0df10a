export { AnnouncementsScreen as default } from '@/communication/announcements/AnnouncementsScreen';
