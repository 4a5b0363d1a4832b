import { EGuideStep } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { TrainNormalJson } from '#shell/tables/TrainNormalJson';
import { TrainSpecialJson } from '#shell/tables/TrainSpecialJson';
import type { TalentType } from '#shell/tables/TrainTable';
import { ETrain_TalentType } from './ETrain_TalentType.ts';
import { TalentChain, TrainInfo } from './TrainInfo.ts';

/** Team slots that are open without any talent. */
const INITIAL_SLOTS = 2;

/** The chain to upgrade: 1 normal, 2 special. The server picks its next talent. */
type TrainChain = 1 | 2;

/** Holds the talents of the training camp, which strengthen the main hero permanently. */
export class TrainManager {
  static getInstance(): TrainManager {
    return singleton(TrainManager);
  }

  readonly nornalCostId = EItemID.BLUECOIN;
  readonly specialCostId = EItemID.SYNKARYON;

  private readonly normal = new TalentChain(TrainNormalJson, this.nornalCostId);
  private readonly special = new TalentChain(TrainSpecialJson, this.specialCostId);
  private nodes: TrainInfo[] = [];
  private readonly sums = new Map<TalentType, number>();

  parseConf(): void {
    this.nodes = TrainNormalJson.jsonData.map(({ id }) => {
      const { lv = 0, index = 0 } = TrainNormalJson.getLvIndex(id) ?? {};
      return new TrainInfo(lv, index, this.normal, this.special);
    });
    netChannel.subscribeHttp(game.TrainingInfo, this.refreshInfo, this);
  }

  /** In the order in which they are learned. */
  get infos(): readonly TrainInfo[] {
    return this.nodes;
  }

  /** Sum of the learned talents of a kind. */
  getAttribute(type: TalentType): number {
    return this.sums.get(type) ?? 0;
  }

  /** The camp's share of the player's power. */
  get score(): number {
    return this.nodes.reduce((sum, node) => sum + node.score, 0);
  }

  /** Player level of the talent that opens a team slot; 0 when it needs none. */
  getTeamIndexLv(place: number): number {
    const openers = TrainSpecialJson.jsonData.filter((row) => row.talent_type === ETrain_TalentType.addHero);
    return openers[place - INITIAL_SLOTS - 1]?.need_lvl ?? 0;
  }

  /** Whether a talent is available and affordable. False until the tutorial has introduced the camp. */
  getRed(): boolean {
    return (
      GuideManager.getInstance().guideStep > EGuideStep.GuideUnlockTrain && this.nodes.some((node) => node.hasRed())
    );
  }

  /** Whether a special talent is available and affordable. */
  get isCanUpgradeSpecial(): boolean {
    return this.nodes.some((node) => node.isReadySpecial());
  }

  get hasSpecial(): boolean {
    return this.special.learned > 0;
  }

  /** Asks the server to push the learned talents again. */
  reqTrainingInfo(onDone?: () => void, onFail?: (message: string) => void): void {
    askGame('POST train/info', null, onDone, { refused: onFail });
  }

  reqTrainingUp(chain: TrainChain, onDone?: () => void, onFail?: (message: string) => void): void {
    askGame('POST train/upgrade', { t: chain }, onDone, { refused: onFail });
  }

  refreshInfo({ normal, special }: game.TrainingInfo): void {
    this.normal.learned = normal || this.normal.learned;
    this.special.learned = special || this.special.learned;
    this.sums.clear();
    for (const node of this.nodes) {
      for (const gain of [node.getNormalAttribute(), node.getSpecialAttribute()]) {
        if (gain) this.sums.set(gain.type, this.getAttribute(gain.type) + gain.value);
      }
    }
    eventer.emit(GameEvent.EVENT_UPDATE_TRAIN_DATA);
    GameData.getInstance().resetAttibute();
  }
}
