import { View } from 'react-native';

import { FailureCard } from '@/ui/loading/FailureCard';
import { useReveal } from '@/ui/screen/RevealingScrollView';
import { AlertText } from '@/ui/text/AlertText';

type FormErrorProps = {
  /** With it, the error stands on a card. */
  title?: string;
  children?: string;
};

/** Nothing where there is no error. One that comes up is brought into sight: it may stand far from what was pressed. */
export function FormError({ title, children }: FormErrorProps) {
  const place = useReveal(children);
  if (!children) return null;
  return (
    <View ref={place}>
      {title ? (
        <FailureCard title={title} reason={children} />
      ) : (
        <AlertText look="cardText" color="danger">
          {children}
        </AlertText>
      )}
    </View>
  );
}
