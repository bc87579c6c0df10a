import { AlertText } from '@/ui/text/AlertText';

/** Nothing where there is no error. */
export const FormError = ({ children }: { children?: string }) =>
  children ? (
    <AlertText look="cardText" color="danger">
      {children}
    </AlertText>
  ) : null;
