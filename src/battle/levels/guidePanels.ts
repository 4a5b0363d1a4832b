import type { Node, Point } from '#engine';
import { Language } from '#shell/text/Language';
import { ui } from '#ui/panels/ui';

/** A line that is typed out under its speaker. */
export interface GuidePlotData {
  talk: string;
  isPlayer: boolean;
  /** Seconds before it shows, 0.8 unless told. */
  delay?: number;
  cb?: () => void;
}

/** A window onto one thing, with a word about it; it closes by itself. */
export interface GuideInstructionData {
  target: Node;
  txt: string;
  time?: number;
  pos?: Point;
  scale?: number;
  /** The window has the shape of the thing from the beginning. */
  isRect?: boolean;
  /** It lies on the interface, not on the battlefield. */
  isUI?: boolean;
  cb?: () => void;
}

/** A thing that must be tapped. The panel does for it what the tap would have done. */
export interface GuideTouchData {
  target: Node;
  scale?: number;
  /** Swells while it is pressed. */
  touchEffctNode?: Node;
  touchTimes?: number;
  stepFunc?: () => void;
  txt?: string;
  pos?: Point;
  /** It lies in the camp. */
  isScene?: boolean;
  compFunc?: () => void;
}

const translated = (text: string): string => Language.getStrByStr(text);

/** The player speaks, or the dog that went along. */
export function say(talk: string, cb?: () => void, delay = 0, isPlayer = true): void {
  const data: GuidePlotData = { talk: translated(talk), isPlayer, delay, cb };
  ui.open({ panel: 'PrefabsGame_GuidePlot', data });
}

export function pointAt(data: GuideInstructionData): void {
  ui.open({ panel: 'PrefabsGame_GuideInstruction', data: { ...data, txt: translated(data.txt) } });
}

export function mustTap(data: GuideTouchData): void {
  ui.open({ panel: 'PrefabsGame_GuideTouchView', data: { ...data, txt: data.txt && translated(data.txt) } });
}
