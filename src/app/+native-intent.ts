export { redirectSystemPath } from '@/core/navigation/followLink';
