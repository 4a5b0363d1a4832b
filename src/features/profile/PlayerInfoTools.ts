/*
 * Supplies the developer views of the player panel as plain data. One function pairs toggle nodes
 * with objects that read and write a setting; the other pairs labels with finished texts. Neither
 * touches the nodes, so showing the values and reacting to taps is left to the caller.
 */
import { DropItemManager } from '#battle/core/DropItemManager';
import { ESetting_Optimize, SettingManager } from '#battle/core/SettingManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { EffecManager } from '#battle/heroes/EffecManager';
import type { Node } from '#engine';
import { EquipmentManager } from '#features/items/EquipmentManager';
import { GameData } from '#shell/data/GameData';
import type { auto_PrefabUI_PlayerInfoPanel } from '#views';
import { elementLines } from './elementLines.ts';

interface Switch {
  get(): boolean;
  set(on: boolean): void;
}

/**
 * Takes a function instead of the owner itself, so the manager is looked up at each read or write
 * and not when the table is built.
 */
const flag = <Key extends string>(owner: () => { [K in Key]: boolean }, key: Key): Switch => ({
  get: () => owner()[key],
  set: (on) => {
    (owner() as Record<Key, boolean>)[key] = on;
  },
});

/**
 * This setting is an enum, not a boolean. Anything but CLOSE reads as on, while switching on
 * writes OPTIMIZE, so another "on" value is not restored after switching off and on.
 */
const magic: Switch = {
  get: () => SettingManager.getInstance().setting_magic !== ESetting_Optimize.CLOSE,
  set: (on) => {
    SettingManager.getInstance().setting_magic = on ? ESetting_Optimize.OPTIMIZE : ESetting_Optimize.CLOSE;
  },
};

/** For developers: the display switches of the battlefield, each with its toggle. */
export function displaySwitches(view: auto_PrefabUI_PlayerInfoPanel): [toggle: Node, state: Switch][] {
  return [
    [view.tg_drop, flag(() => DropItemManager.getInstance(), 'isOpen')],
    [view.tg_effect, flag(() => EffecManager.getInstance(), 'isOpen')],
    [view.tg_magic, magic],
    [view.tg_bullet, flag(() => BulletManager.getInstance(), 'isShowPart')],
  ];
}

/** For developers: attack and hit points broken down by source, as the text of each label. */
export function strengthShares(view: auto_PrefabUI_PlayerInfoPanel): [label: Node, text: string][] {
  const player = GameData.getInstance();
  const data = player.currentData;
  // Worn equipment may give no attack or hp entry, which then counts as 0 below.
  const worn = EquipmentManager.getInstance().RoleEquipAllFightAttrMap;
  const [attack, hp] = [player.getAttack(), player.getHp()];
  const known = {
    attack: [data.getBaseAttack(), data.getHeroAttack(), data.getJitanAttack(), worn.attack ?? 0],
    hp: [data.getBaseHp(), data.getHeroHp(), data.getJitanHp(), worn.hp ?? 0],
  };
  // The training camp's share is the remainder after the other sources.
  const rest = (total: number, parts: number[]): number => Math.floor(parts.reduce((left, part) => left - part, total));
  // The positions must match the order of the arrays in known: base, hero, altar, worn.
  const [baseAttack = 0, heroAttack = 0, altarAttack = 0, wornAttack = 0] = known.attack;
  const [baseHp = 0, heroHp = 0, altarHp = 0, wornHp = 0] = known.hp;
  // The remainder is rounded down, the hero and altar shares up. A total of 1000 with base 100,
  // hero 250.5, altar 200 and worn 50 leaves 399.5, shown as 399 beside a hero share of 251.
  const numbers: [Node, number][] = [
    [view.lb_detail_atk, attack],
    [view.lb_detail_hp, hp],
    [view.lb_detail_base_atk, baseAttack],
    [view.lb_detail_base_hp, baseHp],
    [view.lb_detail_train_atk, rest(attack, known.attack)],
    [view.lb_detail_train_hp, rest(hp, known.hp)],
    [view.lb_detail_hero_atk, Math.ceil(heroAttack)],
    [view.lb_detail_hero_hp, Math.ceil(heroHp)],
    [view.lb_detail_beast_atk, Math.ceil(altarAttack)],
    [view.lb_detail_beast_hp, Math.ceil(altarHp)],
    [view.lb_detail_equip_atk, wornAttack],
    [view.lb_detail_equip_hp, wornHp],
  ];
  return [...numbers.map(([label, value]): [Node, string] => [label, String(value)]), ...elementLines(view)];
}
