/** Turns a table of event constants and the payloads by constant into a map from event name to arguments. */
export type EventsOf<Table extends Record<string, string>, Payloads> = {
  [Key in keyof Table as Table[Key]]: Key extends keyof Payloads ? Payloads[Key] : [];
};
