/*
 * Turns a sound or music name into a playing audio source: the name is looked up in a table, its
 * clip is loaded, and the source is kept for later plays. Loading is asynchronous, so a request
 * may be outdated when its clip arrives; sounds check `pending` and music checks `current` before
 * they start. Different sounds can overlap, while music gives way to the latest request. The
 * exported functions forward to one shared manager, which also holds the mute flags and volumes.
 */
import { type AudioClip, AudioSource, clock, report } from '#engine';
import { speaker } from '#engine/audio/speaker';
import { getConfigValue } from '#shell/tables/store';
import { BundleLoader } from './assets/BundleLoader.ts';
import { splitAddress } from './panels/prefabName.ts';

/** Default cool-down between two plays of a sound, in milliseconds. */
const GAP = 30;

/** Plays music and sounds by name, with one audio source per name. */
class AudioManager {
  private readonly sounds = new Map<string, AudioSource>();
  private readonly music = new Map<string, AudioSource>();
  /** End of each sound's cool-down, in milliseconds of uptime. */
  private readonly ready = new Map<string, number>();
  /** Sounds whose clip is loading and that were not stopped meanwhile. */
  private readonly pending = new Set<string>();
  /** The clips that `prepareSounds` has found. */
  private clips: AudioClip[] = [];
  private soundMuted = false;
  private musicMuted = false;
  private musicVolume = 1;
  private soundVolume = 1;
  /**
   * The music requested last, even if it is still loading or muted; empty when there is none.
   */
  private current = '';
  /**
   * Null until the current music has loaded and started; pausing and muting keep it.
   */
  private playing: AudioSource | null = null;

  /** Synthesises all sounds in idle moments from now on, because a long one would miss its first play. */
  async prepareSounds(): Promise<void> {
    const clips = await BundleLoader.loadDir<AudioClip>('gameResource', 'audio');
    this.clips = clips.filter(({ isMusic }) => !isMusic);
    if (!this.soundMuted) speaker.prepare(this.clips);
  }

  playSound(name: string, loop = false, gap = GAP): void {
    if (this.soundMuted) return;
    const now = clock.uptime();
    // With a gap of 30, a play at 1000 blocks a call at 1029 but not one at 1030. A gap of 0 skips
    // this check.
    if (gap > 0 && now < (this.ready.get(name) ?? 0)) return;
    this.ready.set(name, now + gap);
    const known = this.sounds.get(name);
    if (known) {
      this.start(known, loop);
      return;
    }
    // The set holds a name once, so several requests during one load lead to a single start.
    this.pending.add(name);
    this.source(name, this.sounds, false).then((source) => {
      if (source && this.pending.delete(name)) this.start(source, loop);
    });
  }

  stopSound(name: string): void {
    this.pending.delete(name);
    this.sounds.get(name)?.stop();
  }

  stopAllSound(): void {
    this.pending.clear();
    for (const source of this.sounds.values()) source.stop();
  }

  playMusic(name: string, factor = 1, force = false): void {
    if (name === this.current && !force) return;
    this.current = name;
    // Reset before the mute check, so that unmuting starts this name instead of the previous
    // source.
    this.playing = null;
    if (this.musicMuted) return;
    this.stopAllMusic();
    this.source(name, this.music, true).then((source) => {
      // A newer request, a `clear` or muting during the load makes this result obsolete.
      if (!source || name !== this.current || this.musicMuted) return;
      this.playing = source;
      source.volume = this.musicVolume * factor;
      source.play();
    });
  }

  pauseMusic(): void {
    this.playing?.pause();
  }

  resumeMusic(): void {
    if (!this.musicMuted) this.playing?.play();
  }

  stopAllMusic(): void {
    for (const source of this.music.values()) source.stop();
  }

  MuteSound(on: boolean): void {
    this.soundMuted = on;
    if (on) this.stopAllSound();
    speaker.prepare(on ? [] : this.clips);
  }

  /**
   * Unmuting replays the source that had already started. A name chosen while muted has no source
   * here yet, so it is requested again, with `force` to get past the same-name check.
   */
  MuteMusic(on: boolean): void {
    this.musicMuted = on;
    if (on) this.stopAllMusic();
    else if (this.playing) this.playing.play();
    else if (this.current) this.playMusic(this.current, 1, true);
  }

  /** Whether music and sounds are muted. */
  getMuteState(): [music: boolean, sound: boolean] {
    return [this.musicMuted, this.soundMuted];
  }

  set MusiicVolume(volume: number) {
    this.musicVolume = volume;
    if (this.playing) this.playing.volume = volume;
  }

  /**
   * Takes effect at the next start, where `start` copies it to the source.
   */
  set SoundVolume(volume: number) {
    this.soundVolume = volume;
  }

  /** Stops and discards all sources; the mute flags and volumes stay. */
  clear(): void {
    this.stopAllMusic();
    this.stopAllSound();
    this.ready.clear();
    this.sounds.clear();
    this.music.clear();
    // With no current name, music that is still loading does not start either.
    this.current = '';
    this.playing = null;
    this.clips = [];
    speaker.prepare([]);
  }

  private start(source: AudioSource, loop: boolean): void {
    source.volume = this.soundVolume;
    source.loop = loop;
    if (loop) source.play();
    else source.playOnce();
  }

  /**
   * Resolves to null when the table has no address or the load fails, so callers test for null.
   */
  private async source(name: string, sources: Map<string, AudioSource>, loop: boolean): Promise<AudioSource | null> {
    const address = getConfigValue<string>('audioJson', name);
    if (!address) {
      console.warn('找不到声音源配置-->', name);
      return null;
    }
    try {
      const clip = await BundleLoader.load<AudioClip>(...splitAddress(address));
      // Looked up after the load, so that two overlapping loads of one name share a source.
      const source = sources.get(name) ?? new AudioSource();
      source.clip = clip;
      source.loop = loop;
      sources.set(name, source);
      return source;
    } catch (error) {
      report(`sound ${name}`, error);
      return null;
    }
  }
}

export const audioManager = new AudioManager();

/** `gap` is the cool-down since the last play of this sound, in milliseconds. */
export const playSound = (name: string, loop?: boolean, gap?: number): void => audioManager.playSound(name, loop, gap);
export const stopSound = (name: string): void => audioManager.stopSound(name);
export const stopAllSound = (): void => audioManager.stopAllSound();
export const playMusic = (name: string, factor?: number): void => audioManager.playMusic(name, factor);
export const pauseMusic = (): void => audioManager.pauseMusic();
export const resumeMusic = (): void => audioManager.resumeMusic();
export const stopAllMusic = (): void => audioManager.stopAllMusic();
