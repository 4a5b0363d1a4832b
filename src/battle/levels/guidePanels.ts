import type { Node, Point } from '#engine';
import { Language } from '#shell/text/Language';
import { ui } from '#ui/panels/ui';

/** Data of the dialogue panel. */
export interface GuidePlotData {
  talk: string;
  isPlayer: boolean;
  /** Seconds before it appears; default 0.8. */
  delay?: number;
  cb?: () => void;
}

/** Data of the spotlight: a window on a target with an explanation. It closes by itself. */
export interface GuideInstructionData {
  target: Node;
  txt: string;
  time?: number;
  pos?: Point;
  scale?: number;
  /** Uses a rectangular window at once, without shrinking. */
  isRect?: boolean;
  /** The target is part of the interface, not of the battlefield. */
  isUI?: boolean;
  cb?: () => void;
}

/** Data of the forced tap. The target itself gets no touch: `compFunc` performs its action. */
export interface GuideTouchData {
  target: Node;
  scale?: number;
  /** Scaled up while the tap area is pressed. */
  touchEffctNode?: Node;
  touchTimes?: number;
  stepFunc?: () => void;
  txt?: string;
  pos?: Point;
  /** The target is part of the camp scene. */
  isScene?: boolean;
  compFunc?: () => void;
}

const translated = (text: string): string => Language.getStrByStr(text);

/** Shows a dialogue line of the player, or of the dog. */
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
