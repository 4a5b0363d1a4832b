import {
  type Asset,
  type Bundle,
  bundles,
  instantiate,
  type JsonAsset,
  type Node,
  type Prefab,
  type Progress,
  type SkeletonData,
  type SpriteFrame,
} from '#engine';
import { singleton } from '#shell/events/singleton';
import { initJsons, initTableJsons } from '#shell/tables/store';
import { ui } from '../panels/ui.ts';
import { BundleLoader } from './BundleLoader.ts';

type PrefabMap = Record<string, Prefab>;

/** The field for each battle prefab that has one, by prefab name. */
const FIELDS = {
  PrefabsGame_SceneItem_Bonus: 'prefabGame_SceneItem_Bonus',
  PrefabsGame_SceneItem_Stone: 'prefabGame_SceneItem_Stone',
  PrefabsGame_SceneItem_StaticStone: 'prefabGame_SceneItem_StaticStone',
  PrefabsGame_SceneItem_StoneWall: 'prefabsGame_SceneItem_StoneWall',
  PrefabsGame_SceneItem_FlashStone: 'prefabsGame_SceneItem_FlashStone',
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

/** Loads the data files and the battle prefabs during the launch. */
export class LoaderManager {
  static getInstance(): LoaderManager {
    return singleton(LoaderManager);
  }

  // Set by `loadAllRes`. The game ships no prefabs for the optional ones.
  prefabGame_SceneItem_Bonus!: Prefab;
  prefabGame_SceneItem_Stone!: Prefab;
  prefabGame_SceneItem_StaticStone!: Prefab;
  prefabsGame_SceneItem_StoneWall!: Prefab;
  prefabsGame_SceneItem_FlashStone!: Prefab;
  prefabGame_SceneItem_Tuteng!: Prefab;
  prefabGame_SceneItem_Box!: Prefab;
  prefabGame_SceneItem_Cage!: Prefab;
  prefabGame_EnemyHpBar!: Prefab;
  prefabGame_BossHpBar!: Prefab;
  prefabGame_SceneItem_RankBoss!: Prefab;
  prefabGame_SceneItem_RankMonster!: Prefab;
  prefabGame_HPBar_Cage!: Prefab;
  PrefabsGame_HPBar_Hero!: Prefab;
  prefabGame_TextShow!: Prefab;
  prefabGame_LabelTextShow!: Prefab;
  PrefabsGame_DropItem!: Prefab;
  PrefabsGame_DropHero!: Prefab;
  PrefabsGame_TextMiss!: Prefab;
  PrefabsGame_TextShow_Magic!: Prefab;
  prefabGame_ParticleB?: Prefab;
  prefabGame_Hero!: Prefab;
  prefabGame_LinePoint!: Prefab;
  prefabGame_GuideShoot?: Prefab;
  prefabGame_GuideTip!: Prefab;

  readonly prefabDic_Enemy: PrefabMap = {};
  readonly prefabDic_Boss: PrefabMap = {};
  readonly prefabDic_Bullet: PrefabMap = {};
  readonly prefabDic_Magic: PrefabMap = {};
  readonly gameEffectDesc: PrefabMap = {};
  bundle: Bundle | null = null;
  /** Sprite frames by name, filled by `loadAtlas`. */
  readonly atlas_hero: Record<string, SpriteFrame> = {};
  readonly atlas_icons: Record<string, SpriteFrame> = {};
  /** Skeleton data by path, filled by `getSpineData`. */
  readonly spineMap = new Map<string, SkeletonData>();
  private readonly dynamicPrefabs = new Map<string, Prefab>();

  /** The map for each family of prefabs, by a substring of their names; the first match wins. */
  private readonly families: readonly (readonly [string, PrefabMap])[] = [
    ['PrefabsGame_Enemy', this.prefabDic_Enemy],
    ['PrefabsGame_Boss', this.prefabDic_Boss],
    ['PrefabsGame_Bullet', this.prefabDic_Bullet],
    ['PrefabsGame_Magic', this.prefabDic_Magic],
    ['PrefabsGame_Effect', this.gameEffectDesc],
  ];

  /** Loads the JSON configs and the tables. */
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

  /** Loads the frames of the folders "atlas/Atlas_hero" and "atlas/Atlas_icon". */
  async loadAtlas(): Promise<void> {
    for (const [name, atlas] of Object.entries({ Atlas_hero: this.atlas_hero, Atlas_icon: this.atlas_icons })) {
      const frames = await BundleLoader.loadDir<SpriteFrame>('gameResource', `atlas/${name}`);
      for (const frame of frames) atlas[frame.name] = frame;
    }
  }

  /** A new instance of the prefab at a path of the resource bundle. */
  async dynamicLoadPrefab(path: string): Promise<Node> {
    return instantiate(await loadOnce(this.dynamicPrefabs, path));
  }

  getSpineData(path: string): Promise<SkeletonData> {
    return loadOnce(this.spineMap, path);
  }

  private file(prefab: Prefab): void {
    const { name } = prefab;
    const field = FIELDS[name as keyof typeof FIELDS];
    if (field) this[field] = prefab;
    else {
      const family = this.families.find(([text]) => name.includes(text));
      if (family) family[1][name] = prefab;
    }
  }
}

/** Loads an asset of the resource bundle and keeps it in `cache`, with one reference. */
async function loadOnce<T extends Asset>(cache: Map<string, T>, path: string): Promise<T> {
  const asset = cache.get(path) ?? (await BundleLoader.load<T>('gameResource', path));
  if (!cache.has(path)) cache.set(path, asset.addRef());
  return asset;
}
