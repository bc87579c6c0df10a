type Failure = { message: string; code?: string; details?: unknown };

/** What the body of a refused request says, in a sentence for the user. */
export function readFailure(body: unknown): Failure {
  const { error, detail } = members(body);
  const { message, code, details } = members(error);
  if (isFilled(message)) {
    return { message: validationMessage(details) || message, code: isFilled(code) ? code : undefined, details };
  }
  if (isFilled(detail)) return { message: detail };
  if (Array.isArray(detail)) {
    return { message: messagesOf(detail).find(isFilled) ?? 'Please check the form and try again.' };
  }
  return { message: 'Something went wrong. Please try again.' };
}

function validationMessage(details: unknown) {
  const { errors } = members(details);
  const [first] = Array.isArray(errors) ? messagesOf(errors) : [];
  return typeof first === 'string' ? first.replace(/^value error,\s*/i, '') : undefined;
}

const messagesOf = (entries: unknown[]) =>
  entries.filter((entry) => 'msg' in members(entry)).map((entry) => members(entry).msg);

const isFilled = (text: unknown): text is string => typeof text === 'string' && text !== '';

/** Of anything; most values have none. */
const members = (value: unknown): Record<string, unknown> => Object(value);
