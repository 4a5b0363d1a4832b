import { instantiate } from '#engine';
import { BulletJson, type BulletRow } from '#shell/tables/BulletJson';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { Bullet } from './Bullet.ts';
import { BulletInfo } from './BulletInfo.ts';

/** Holds the bullet types by id, the bullets in flight, and a pool for each skin. */
export class BulletAllData {
  /** In flight, in the order of their launch. */
  readonly bullets: Bullet[] = [];

  private readonly infos = new Map<number, BulletInfo>();
  private readonly pools = new Map<string, Bullet[]>();

  parseConf(): void {
    this.infos.set(0, new BulletInfo(0)); // the sword must exist even if the table lacks it
    for (const { id } of BulletJson.jsonData) this.infos.set(id, new BulletInfo(id));
  }

  getBulletInfo(id: number): BulletInfo | undefined {
    return this.infos.get(id);
  }

  getConfById(id: number): BulletRow | undefined {
    return BulletJson.getData(id);
  }

  /** Takes a bullet of a type from the pool, optionally with another skin, and adds it to those in flight. */
  getBullet(id: number, skin = 0): Bullet | null {
    const look = String(skin || id);
    const bullet = this.pools.get(look)?.pop() ?? this.make(id, look);
    if (bullet) this.bullets.push(bullet);
    return bullet;
  }

  removeBullet(bullet: Bullet): void {
    const at = this.bullets.indexOf(bullet);
    if (at >= 0) this.bullets.splice(at, 1);
    const pool = this.pools.get(bullet.idStr);
    if (pool) pool.push(bullet);
    else this.pools.set(bullet.idStr, [bullet]);
  }

  clear(): void {
    for (const bullet of [...this.bullets, ...[...this.pools.values()].flat()]) bullet.clear();
    this.bullets.length = 0;
    this.pools.clear();
  }

  private make(id: number, look: string): Bullet | null {
    const prefab = LoaderManager.getInstance().prefabDic_Bullet[`PrefabsGame_Bullet${look}`];
    const row = this.getConfById(id);
    if (!prefab || !row) return null;
    const bullet = instantiate(prefab).getOrAdd(Bullet);
    bullet.idStr = look;
    bullet.init(row);
    return bullet;
  }
}
