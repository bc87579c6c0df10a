export { PlaceholderSignInScreen as default } from '@/shell/PlaceholderSignInScreen';
