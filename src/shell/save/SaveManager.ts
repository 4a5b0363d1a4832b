import { clock, guard, report, storage } from '#engine';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { singleton } from '../events/singleton.ts';
import { Consts } from '../launch/Consts.ts';
import { prompt } from '../prompt.ts';
import { toast } from '../toast.ts';
import { savedGame } from './savedGame.ts';

type SavedDocument = Record<string, unknown>;

/**
 * The saved game in local storage, which holds what the server does not keep. Each manager owns a section and calls
 * `saveGame` when it changes.
 */
export class SaveManager {
  static getInstance(): SaveManager {
    return singleton(SaveManager);
  }

  /** False suspends writing. */
  canSave = true;
  isPrivacy = false;
  isCloudLoadToday = false;

  private userId = '';
  /** When the account was created; tells it from an account of another database with the same id. */
  private createTime = 0;
  /** The value under `pageKey` while this page is the last one that loaded the save. */
  private page = '';
  /** Another page has loaded the save, which ended the login of this one. */
  private isReplaced = false;
  /** The device's date at the last day check, as "Tue May 30 2023". */
  private date = '';
  private loaded = false;
  /** The document as last read or written. */
  private document: SavedDocument = {};
  private warned = false;

  constructor() {
    // Noted at once, because the player may clear the browser's data, and the key with it, before the next save.
    storage.onOtherPage((key) => {
      if (key === this.pageKey && storage.get(key) !== this.page) this.isReplaced = true;
    });
  }

  /** The key in local storage: one document for each account. */
  get DATA_STRING(): string {
    return Consts.IS_USESERCER ? `userData_quorbelin_server_${this.userId}_${Consts.APP_CODE}` : 'userData_quorbelin';
  }

  private get pageKey(): string {
    return `${this.DATA_STRING}_page`;
  }

  setUserID(id: string): void {
    this.userId = id;
    savedGame.setAnalyticsUser(id);
  }

  /**
   * Writes the document and returns its text. Returns "" while writing is suspended or once another page has loaded the
   * save. Returns undefined before the document was read.
   */
  saveGame(): string | undefined {
    if (!this.canSave) return '';
    if (!this.loaded) return undefined;
    const page = storage.get(this.pageKey);
    if (page !== null && page !== this.page) this.isReplaced = true;
    if (this.isReplaced) return '';
    if (page === null) storage.set(this.pageKey, this.page); // the player has cleared the browser's data
    this.checkDay();
    for (const [key, owner] of Object.entries(savedGame.sections)) {
      guard(
        () => `saved game, preparing ${key}`,
        () => owner().beforeSave?.(),
      );
    }
    const document: SavedDocument = {};
    for (const [key, owner] of Object.entries(savedGame.sections)) {
      try {
        document[key] = owner().getSaveObj();
      } catch (error) {
        report(`saved game, writing ${key}`, error);
        document[key] = this.document[key];
      }
    }
    const { isPrivacy, isCloudLoadToday, date, createTime } = this;
    Object.assign(document, { then103: true, isPrivacy, isCloudLoadToday, date, createTime });
    this.document = document;
    const text = JSON.stringify(document);
    if (!storage.set(this.DATA_STRING, text)) this.warnFull();
    return text;
  }

  /**
   * Reads the document and passes each section to its owner. Returns false if the stored text was damaged; it is then
   * backed up and replaced by an empty document. A document of another account counts as empty. One that lacks the time
   * of creation was written by an older version, and belongs to the account unless that is new.
   */
  loadGame(createTime = 0, isNewAccount = false): boolean {
    const text = Consts.IS_SAVE ? (storage.get(this.DATA_STRING) ?? '') : '';
    const stored = parse(text);
    if (!stored) storage.set(`${this.DATA_STRING}_damaged`, text);
    const isOwn = stored?.createTime === undefined ? !isNewAccount : stored.createTime === createTime;
    this.document = (isOwn && stored) || {};
    this.createTime = createTime;
    const page = String(clock.now());
    storage.set(this.pageKey, page);
    this.page = storage.get(this.pageKey) ?? page; // a full storage keeps the old value
    this.isReplaced = false;
    this.isPrivacy = this.document.isPrivacy === true;
    this.isCloudLoadToday = this.document.isCloudLoadToday === true;
    for (const key of savedGame.readingOrder) this.handOut(key);
    this.date = typeof this.document.date === 'string' ? this.document.date : '';
    this.loaded = true;
    this.checkDay();
    return stored !== null;
  }

  doNewDay(): void {
    for (const owner of savedGame.daily) {
      try {
        owner().newDay();
      } catch (error) {
        report('new day', error);
      }
    }
    eventer.emit(GameEvent.EVENT_NEW_DAY);
  }

  /** An owner that cannot read its section starts from its defaults. */
  private handOut(key: string): void {
    const owner = savedGame.sections[key]?.();
    try {
      owner?.setSaveObj(this.document[key] ?? undefined);
    } catch (error) {
      report(`saved game, reading ${key}`, error);
      owner?.setSaveObj();
    }
  }

  private checkDay(): void {
    const today = new Date(clock.now()).toDateString();
    const isNew = this.date !== '' && this.date !== today;
    this.date = today;
    if (isNew) this.doNewDay();
  }

  /** Once, and not while the main scene loads, which would hide the toast. */
  private warnFull(): void {
    if (this.warned || !prompt.isReady) return;
    this.warned = true;
    toast('本机无法保存数据，退出后未完成的战斗将不能继续');
  }
}

/** Returns an empty document for an empty text, and null for an invalid one. */
function parse(text: string): SavedDocument | null {
  if (text === '') return {};
  try {
    const document = JSON.parse(text);
    return document && typeof document === 'object' && !Array.isArray(document) ? document : null;
  } catch {
    return null;
  }
}
