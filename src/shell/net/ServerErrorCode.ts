/** Codes of a reply that the client itself reacts to. */
export const ServerErrorCode = {
  /** The token is no longer valid. */
  oldToken: 401,
  /** The token was refused. */
  errToken: 403,
  /** The game server was taken down. */
  errGmDown: 405,
  /** The account logged in elsewhere. */
  OtherLogin: 100006,
  SRV_MGR_Maintain: 103003,
  /** The whole service is in maintenance. */
  SRV_MGR_ALL_Maintain: 103004,
} as const;
