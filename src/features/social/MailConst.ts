/** What a request did to the mails that its reply lists. */
export enum EMailControlType {
  read = 1,
  del = 2,
  recive = 3,
}

export enum EMailStatus {
  unread = 0,
  read = 1,
  /** The attachments have been claimed. */
  claimed = 2,
}
