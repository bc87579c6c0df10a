import { type TextInputProps } from 'react-native';

/** The phone leaves the caret where it is when a field writes its digits anew. */
export const keepCaret: TextInputProps['onChange'] = undefined;
