/*
 * Lists one free avatar, then one per hero and one per fashion, each unlocked by the id of its
 * source row; fashion ids are shifted by 2000 to stay clear of low hero ids.
 */
import type { PlayerAvatarRow } from '#shell/tables/PlayerAvatarJson';
import { table } from '../../../tools/assets/table.ts';
import Fashion from './Fashion.ts';
import Hero from './Hero.ts';

const [FREE, WITH_HERO, WITH_FASHION] = [0, 1, 2];

export default table<PlayerAvatarRow>('id', [
  { id: 0, name: '勇者', unlock: FREE, unlockValue: 0, assetUrl: '' },
  ...Hero.rows.map(({ id, name }) => ({ id, name, unlock: WITH_HERO, unlockValue: id, assetUrl: `${id}` })),
  ...Fashion.rows.map(({ id, name }) => ({
    id: 2000 + id,
    name,
    unlock: WITH_FASHION,
    unlockValue: id,
    assetUrl: `0_${id}`,
  })),
]);
