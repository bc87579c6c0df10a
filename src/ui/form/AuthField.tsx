export { FormField as AuthField } from './FormField';
