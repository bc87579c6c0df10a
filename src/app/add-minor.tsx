export { AddMinorScreen as default } from '@/accounts/add-minor/AddMinorScreen';
