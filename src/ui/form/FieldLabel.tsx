import { Text } from '@/ui/text/Text';

/** What a field is called, shown in capitals. */
export const FieldLabel = ({ id, children, required }: { id?: string; children: string; required?: boolean }) => (
  <Text id={id} look="fieldLabel">
    {children}
    {required && <Text color="danger"> *</Text>}
  </Text>
);
