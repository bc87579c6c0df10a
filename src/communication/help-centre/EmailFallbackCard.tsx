import { emailSupport } from '@/core/domain/support';
import { Button } from '@/ui/button/Button';
import { Notice } from '@/ui/form/Notice';

export const EmailFallbackCard = ({ children }: { children: string }) => (
  <Notice
    icon="email-outline"
    title="Can’t access Kevrando?"
    action={
      <Button
        small
        tone="outline"
        role="link"
        aria-label="Email Kevrando Support"
        onPress={() => void emailSupport('Kevrando account access support')}
      >
        EMAIL
      </Button>
    }
  >
    {children}
  </Notice>
);
