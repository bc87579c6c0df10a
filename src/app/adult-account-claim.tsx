export { AdultAccountClaimScreen as default } from '@/accounts/claim/AdultAccountClaimScreen';
