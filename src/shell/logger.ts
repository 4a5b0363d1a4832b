/** Log categories that can be switched off. */
export enum LogTarg {
  Normal = 1,
  NetWork = 2,
  UI = 4,
}

/** Writes each call as one line of text to the console. */
export class NativeLogger {
  private enableLog = false;
  /** Bits of `LogTarg`. */
  private mask = 0;

  init({ enableLog, tag }: { enableLog: boolean; tag: number }): this {
    this.enableLog = enableLog;
    this.mask = tag;
    return this;
  }

  log(...args: unknown[]): void {
    this.write('info', args);
  }

  /** Logs only if one of the categories in `tag` is enabled. */
  tagLog(tag: number, ...args: unknown[]): void {
    if (tag & this.mask) this.write('info', args);
  }

  debug(...args: unknown[]): void {
    this.write('debug', args);
  }

  info(...args: unknown[]): void {
    this.write('info', args);
  }

  warn(...args: unknown[]): void {
    this.write('warn', args);
  }

  error(...args: unknown[]): void {
    this.write('error', args);
  }

  private write(channel: 'info' | 'debug' | 'warn' | 'error', args: readonly unknown[]): void {
    if (this.enableLog) console[channel](args.map(text).join(','));
  }
}

function text(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : (JSON.stringify(value) ?? 'null');
}

export const logger = new NativeLogger().init({ enableLog: true, tag: LogTarg.Normal | LogTarg.NetWork });
