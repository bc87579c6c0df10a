import { Text } from '@/ui/text/Text';

/** What a field is called, shown in capitals. */
export const FieldLabel = ({ children, required }: { children: string; required?: boolean }) => (
  <Text look="fieldLabel">
    {children}
    {required && <Text color="danger"> *</Text>}
  </Text>
);
