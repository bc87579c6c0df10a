export { AccountSettingsScreen as default } from '@/accounts/settings/AccountSettingsScreen';
