export { AnnouncementDetailScreen as default } from '@/communication/announcements/AnnouncementDetailScreen';
