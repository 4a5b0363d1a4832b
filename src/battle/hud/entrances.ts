/** A way from the home screen into a feature. */
export interface Entrance {
  open(): void;
  /** Something waits there; asked once a second. */
  isRed?(): boolean;
  /** In place of its name, asked once a second. */
  caption?(): string;
  /** In place of its picture, asked once a second. */
  icon?(): string;
  /** For ways that come and go by themselves. */
  isShown?(): boolean;
}

/**
 * Ways by the buttons that lead there: "btn_mail" has the badge "red_mail". `src/main.ts` fills them; a button that
 * leads nowhere is taken away.
 */
export const entrances: Record<string, Entrance> = {};
