/** What the server means when it names letters: what was asked of it last. */
export enum EMailControlType {
  read = 1,
  del = 2,
  recive = 3,
}

export enum EMailStatus {
  unread = 0,
  read = 1,
  /** What was enclosed is taken out. */
  claimed = 2,
}
