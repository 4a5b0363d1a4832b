import { type Bundle, bundles, type JsonAsset, type Prefab, type Progress } from '#engine';
import { singleton } from '#shell/events/singleton';
import { initJsons, initTableJsons } from '#shell/tables/store';
import { ui } from '../panels/ui.ts';

type PrefabMap = Record<string, Prefab>;

/** Battle prefabs with a field of their own, by their name. */
const FIELDS = {
  PrefabsGame_SceneItem_Bonus: 'prefabGame_SceneItem_Bonus',
  PrefabsGame_SceneItem_Stone: 'prefabGame_SceneItem_Stone',
  PrefabsGame_SceneItem_StaticStone: 'prefabGame_SceneItem_StaticStone',
  PrefabsGame_SceneItem_StoneWall: 'prefabsGame_SceneItem_StoneWall',
  PrefabsGame_SceneItem_FlashStone: 'prefabGame_SceneItem_FlashStone',
  PrefabsGame_SceneItem_Tuteng: 'prefabGame_SceneItem_Tuteng',
  PrefabsGame_SceneItem_Box: 'prefabGame_SceneItem_Box',
  PrefabsGame_SceneItem_Cage: 'prefabGame_SceneItem_Cage',
  PrefabsGame_HPBar_Enemy: 'prefabGame_EnemyHpBar',
  PrefabsGame_HPBar_Boss: 'prefabGame_BossHpBar',
  PrefabsGame_RankBoss: 'prefabGame_SceneItem_RankBoss',
  PrefabsGame_RankMonster: 'prefabGame_SceneItem_RankMonster',
  PrefabsGame_HPBar_Cage: 'prefabGame_HPBar_Cage',
  PrefabsGame_HPBar_Hero: 'PrefabsGame_HPBar_Hero',
  PrefabsGame_TextShow: 'prefabGame_TextShow',
  PrefabsGame_LabelTextShow: 'prefabGame_LabelTextShow',
  PrefabsGame_DropItem: 'PrefabsGame_DropItem',
  PrefabsGame_DropHero: 'PrefabsGame_DropHero',
  PrefabsGame_TextMiss: 'PrefabsGame_TextMiss',
  PrefabsGame_TextShow_Magic: 'PrefabsGame_TextShow_Magic',
  PrefabsGame_ParticleB: 'prefabGame_ParticleB',
  PrefabsGame_Hero: 'prefabGame_Hero',
  PrefabsGame_LinePoint: 'prefabGame_LinePoint',
  PrefabsGame_GuideShoot: 'prefabGame_GuideShoot',
  PrefabsGame_GuideTip: 'prefabGame_GuideTip',
} as const;

type Field = (typeof FIELDS)[keyof typeof FIELDS];

/** Loads the data files at the launch, then all that a battle is made of. */
class Loader {
  readonly prefabDic_Enemy: PrefabMap = {};
  readonly prefabDic_Boss: PrefabMap = {};
  readonly prefabDic_Bullet: PrefabMap = {};
  readonly prefabDic_Magic: PrefabMap = {};
  readonly gameEffectDesc: PrefabMap = {};
  bundle: Bundle | null = null;

  /** Families of battle prefabs, by what their names contain; the first that fits counts. */
  private readonly families: readonly (readonly [string, PrefabMap])[] = [
    ['PrefabsGame_Enemy', this.prefabDic_Enemy],
    ['PrefabsGame_Boss', this.prefabDic_Boss],
    ['PrefabsGame_Bullet', this.prefabDic_Bullet],
    ['PrefabsGame_Magic', this.prefabDic_Magic],
    ['PrefabsGame_Effect', this.gameEffectDesc],
  ];

  /** The plain configs and the tables. */
  async loadConf(): Promise<void> {
    this.bundle = await bundles.load('gameResource');
    const [jsons, tables] = await Promise.all(
      ['jsons', 'tableJsons'].map(async (folder) =>
        Object.fromEntries(
          ((await this.bundle?.loadFolder<JsonAsset>(folder)) ?? []).map((asset) => [asset.name, asset.json]),
        ),
      ),
    );
    initJsons(jsons ?? {});
    initTableJsons(tables ?? {});
  }

  /** Loads every battle prefab and the spinner. The pictures of the battle are fetched by stages: see `loadOrder.ts`. */
  async loadAllRes(onProgress?: Progress): Promise<void> {
    const bundle = await bundles.load('gameResource');
    const prefabs = await bundle.loadFolder<Prefab>('prefabs/game', onProgress, { withPictures: false });
    for (const prefab of prefabs) this.file(prefab.addRef());
    await ui.loadAsync(ui.loadingUrl);
  }

  getGameEffect(name: string): Prefab | undefined {
    return this.gameEffectDesc[name];
  }

  private file(prefab: Prefab): void {
    const { name } = prefab;
    const field = FIELDS[name as keyof typeof FIELDS];
    if (field) (this as unknown as Record<Field, Prefab>)[field] = prefab;
    else {
      const family = this.families.find(([text]) => name.includes(text));
      if (family) family[1][name] = prefab;
    }
  }
}

/** One field for each prefab of the table above; there once `loadAllRes` is through. */
export type LoaderManager = Loader & Readonly<Record<Field, Prefab>>;

export const LoaderManager = {
  getInstance: (): LoaderManager => singleton(Loader) as LoaderManager,
};
