export { EditProfileScreen as default } from '@/accounts/edit-profile/EditProfileScreen';
