const SECRET = /password|token|^sign$/i;

/** A message for the console: passwords, tokens and login signatures are masked. */
export function traceText(message: object): string {
  return JSON.stringify(message, (key, value) =>
    SECRET.test(key) && (typeof value === 'string' || typeof value === 'number') ? '***' : value,
  );
}
