import { isMediaOfBackend } from '@/core/config';
import { parseJson } from '@/core/parseJson';

/**
 * What a parameter is. An address holds text alone: this reads that text, and answers nothing for one that can't be
 * meant. `Given` is what the opener hands over.
 */
export type Parameter<Value, Given = Value> = ((text: string, isRepeated: boolean) => Value | undefined) & {
  readonly given?: Given;
};

/** An address of this app, as one text. */
export type Address = `/${string}` & { readonly isAddress: true };

/** Not one that leads to another site. */
export const isInternalPath = (address: string): address is Address =>
  address.startsWith('/') && !address.startsWith('//');

/** As it was handed over, even when it is empty. */
export const text: Parameter<string> = (value) => value;

/** A picture of the backend, and of nobody else. */
export const picture: Parameter<string> = (value) => (isMediaOfBackend(value) ? value : undefined);

/** An id or a token, which may have been copied with blanks around it. */
export const key: Parameter<string> = (value) => value.trim() || undefined;

export const number: Parameter<number> = (value) =>
  value.trim() && Number.isFinite(Number(value)) ? Number(value) : undefined;

export const yesOrNo: Parameter<boolean> = (value) => (value === 'true' ? true : value === 'false' ? false : undefined);

/** Ids or the like, which hold no comma. */
export const list: Parameter<string[]> = (value) =>
  value
    .split(',')
    .map((item) => item.trim())
    .filter(Boolean);

export const oneOf =
  <Value extends string>(...values: Value[]): Parameter<Value> =>
  (value) =>
    values.find((one) => one === value);

/** Where a screen leads back to. The opener may hand over any route, with its parameters. */
export const address: Parameter<Address> = (value) => (isInternalPath(value) ? value : undefined);

/** A record that came in an address. Anybody can have written it, so each field is checked before it is used. */
export type Unchecked<Fields> = { [Name in keyof Fields]?: unknown };

export const record =
  <Fields extends object>(): Parameter<Unchecked<Fields>, Fields> =>
  (value) => {
    const parsed = parseJson(value);
    return typeof parsed === 'object' && parsed && !Array.isArray(parsed) ? parsed : undefined;
  };

/** Parameters that mean nothing when an address names them more than once. Of all others the first counts. */
export const single = <Parameters extends Record<string, Parameter<unknown>>>(parameters: Parameters) =>
  Object.fromEntries(
    Object.entries(parameters).map(([name, read]): [string, Parameter<unknown>] => [
      name,
      (value, isRepeated) => (isRepeated ? undefined : read(value, isRepeated)),
    ]),
  ) as Parameters;
