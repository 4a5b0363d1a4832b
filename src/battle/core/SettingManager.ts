/*
 * Holds the player's display and audio choices and keeps them in two separate places. The audio
 * switches are read from device storage by `parseConf`, which also applies them to `audioManager`,
 * and each change is written back at once. The display settings are only exchanged as plain
 * objects through `getSaveObj` and `setSaveObj`, so the caller has to store them.
 */
import { storage } from '#engine';
import { singleton } from '#shell/events/singleton';
import { audioManager } from '#ui/audio';

export enum ESetting_Optimize {
  /** Shown, within the usual limits. */
  OPTIMIZE = 'optimize',
  CLOSE = 'close',
}

/**
 * Drives the save type, the export and the import alike; a display setting missing from this list
 * would not be saved.
 */
const DISPLAY = ['setting_textShow', 'setting_magic', 'setting_bullet', 'setting_addAttackShow'] as const;

type DisplaySave = Partial<Record<(typeof DISPLAY)[number], ESetting_Optimize>>;

/** Display and audio settings. Audio is stored on the device, display settings in the saved game. */
export class SettingManager {
  static getInstance(): SettingManager {
    return singleton(SettingManager);
  }

  readonly SettingManagerSaveKey = 'SettingManagerSaveKey';

  /** Damage numbers over struck monsters. */
  setting_textShow = ESetting_Optimize.OPTIMIZE;
  /** Effects of element magic. */
  setting_magic = ESetting_Optimize.OPTIMIZE;
  setting_bullet = ESetting_Optimize.OPTIMIZE;
  setting_addAttackShow = ESetting_Optimize.OPTIMIZE;

  private _musicSwitch = true;
  private _soundSwitch = true;

  get musicSwitch(): boolean {
    return this._musicSwitch;
  }

  get soundSwitch(): boolean {
    return this._soundSwitch;
  }

  /**
   * Until this has run, both switches are on, whatever is stored. Missing entries count as on.
   */
  parseConf(): void {
    const { _musicSwitch = true, _soundSwitch = true } = this.stored();
    this._musicSwitch = _musicSwitch;
    this._soundSwitch = _soundSwitch;
    audioManager.MuteMusic(!this._musicSwitch);
    audioManager.MuteSound(!this._soundSwitch);
  }

  setMusic(on: boolean): void {
    this._musicSwitch = on;
    audioManager.MuteMusic(!on);
    this.save();
  }

  setSound(on: boolean): void {
    this._soundSwitch = on;
    audioManager.MuteSound(!on);
    this.save();
  }

  getSaveObj(): DisplaySave {
    return Object.fromEntries(DISPLAY.map((key) => [key, this[key]]));
  }

  /**
   * A key that the save lacks keeps its current value, so partial saves and no save at all are
   * accepted.
   */
  setSaveObj(save: DisplaySave = {}): void {
    for (const key of DISPLAY) this[key] = save[key] ?? this[key];
  }

  private stored(): { _musicSwitch?: boolean; _soundSwitch?: boolean } {
    try {
      // The first fallback covers a missing entry, the second a stored `null`, which parses
      // without an error.
      return JSON.parse(storage.get(this.SettingManagerSaveKey) ?? '{}') ?? {};
    } catch {
      return {}; // fall back to the defaults if the entry is damaged
    }
  }

  private save(): void {
    const { _musicSwitch, _soundSwitch } = this;
    storage.set(this.SettingManagerSaveKey, JSON.stringify({ _musicSwitch, _soundSwitch }));
  }
}
