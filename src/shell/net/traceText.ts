const SECRET = /password|token|^sign$/i;

/** Formats a message for the log, masking passwords, tokens and login signatures. */
export function traceText(message: object): string {
  return JSON.stringify(message, (key, value) =>
    SECRET.test(key) && (typeof value === 'string' || typeof value === 'number') ? '***' : value,
  );
}
