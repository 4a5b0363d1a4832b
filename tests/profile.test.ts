/*
 * Plays the profile, avatar, notice, name and title panels in a running game and checks what a
 * player would see against the managers behind the panels. Each test has to call `enter` before it
 * uses `game`, since that helper fills the shared variable and prepares the player on the services
 * before the game logs in. After that, taps and direct manager calls are mixed, with short waits
 * between them so that panels can open or close. The hook after each test reads the errors the
 * game collected and closes it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SettingManager } from '#battle/core/SettingManager';
import { BulletManager } from '#battle/heroes/BulletManager';
import { GuideManager } from '#battle/levels/GuideManager';
import { director, List, type Node, storage, touches } from '#engine';
import { speaker } from '#engine/audio/speaker';
import { TitleManager } from '#features/profile/TitleManager';
import { game as message } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { Consts } from '#shell/launch/Consts';
import { GameRoot } from '#shell/launch/GameRoot';
import { askGame } from '#shell/net/askGame';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { panelTour } from '../src/dev/panelTour.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

afterEach(() => {
  // An error that the game merely collected fails the test here, even when the test's own
  // expectations held.
  expect(game.errors).toEqual([]);
  game.close();
});

/**
 * The player's progress, items and guide record are written to the services before `game.enter`,
 * so the game finds them when it starts. Afterwards the home screen gets two seconds to bring up
 * its pop-ups, which would otherwise lie over the buttons that the tests tap.
 */
async function enter(items: Record<number, number> = {}, chapters = 6): Promise<void> {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters, items });
  await player.post(
    'guide',
    message.GuideRecord.create({ clientJson: JSON.stringify({ guideBeast: 99, guideEquipment: 99 }) }),
  );
  await game.enter();
  await game.wait(2);
  panelTour.closeAll(); // the home pop-ups
  await game.wait(0.5);
}

/**
 * Resolves from the callback of `reqAddItem`, so a caller may read the new count right after the
 * await.
 */
const gain = (id: number, count: number): Promise<void> =>
  new Promise((done) => ItemManager.getInstance().reqAddItem(id, count, done));

async function openInfo(): Promise<void> {
  await game.tap('nd_player');
  await game.until('PrefabUI_PlayerInfoPanel');
  // `until` returns once the panel can be found; the extra half second lets it settle before the
  // next tap.
  await game.wait(0.5);
}

test('the profile shows the player, stores the settings, redeems a code and logs out', async () => {
  await enter();
  await openInfo();
  const { userId, score } = GameData.getInstance();
  // A missing label yields undefined and shows up as a mismatch in the list, not as a crash while
  // reading `text`.
  expect(['lb_uid', 'lb_score', 'lb_version'].map((name) => game.find(name)?.text)).toEqual([
    userId,
    `${score}`,
    '版本：1.0.1.101',
  ]);
  // The three taps are judged in two places: the stored JSON must hold exactly the two switches,
  // and the display setting is read from the manager afterwards.
  for (const button of ['btn_music', 'btn_sound', 'btn_effect']) await game.tap(button);
  const settings = SettingManager.getInstance();
  expect(JSON.parse(storage.get(settings.SettingManagerSaveKey) ?? '')).toEqual({
    _musicSwitch: false,
    _soundSwitch: false,
  });
  expect(settings.setting_textShow).toBe('close');
  await game.tap('btn_info');
  await game.wait(0.5);
  // The `s` flag lets the dot match line breaks, so the two attributes may stand on different
  // lines of the same text.
  expect(game.find('PrefabUI_PlayerAttrShow')?.text).toMatch(/冰系伤害加成：\d+\.\d\d%.*暴击率/s);
  ui.close('PrefabUI_PlayerAttrShow');
  await game.wait(0.5);
  await game.type('ed_codeNum', 'PINECONE');
  await game.tap('btn_code');
  await game.until('PrefabTip_ShowReward');
  await game.wait(2);
  ui.close('PrefabTip_ShowReward');
  await game.wait(0.5);
  await game.tap('btn_logout');
  await game.until('btn_yes');
  await game.wait(0.5);
  await game.tap('btn_yes');
  await game.until('btn_login', 60);
});

test('from the main scene on, all sounds are synthesised ahead, but none while they are switched off', async () => {
  // The spy has to be in place before `enter`, because the first list is prepared while the game
  // is being entered. It still calls the real method.
  const prepare = vi.spyOn(speaker, 'prepare');
  // Reads the latest call only, so each expectation below judges the newest list. An empty list
  // after a filled one therefore proves that `prepare` was called again.
  const names = () => prepare.mock.lastCall?.[0].map(({ name }) => name);
  await enter();
  expect(names()).toEqual(expect.arrayContaining(['ui_click', 'win', 'bossDie']));
  expect(names()).not.toContain('bgm');
  await openInfo();
  await game.tap('btn_sound');
  expect(names()).toEqual([]);
  await game.tap('btn_sound');
  expect(names()).toContain('win');
  GameRoot.loginOut();
  expect(names()).toEqual([]);
  // The hook of these tests does not restore spies, so the test does it itself.
  prepare.mockRestore();
});

async function tapRow(list: string, index: number): Promise<void> {
  const row = director.scene?.find(list)?.get(List)?.rowAt(index);
  // Throws for a missing row, naming the list and the index, which is why the cast below can rule
  // out undefined.
  expect(row, `${list} ${index}`).toBeTruthy();
  const { x, y } = (row as Node).toWorld();
  touches.tap(x, y);
  await game.wait(0.5);
}

const dressedAs = () => GameData.getInstance().currAvatar;

test('an owned avatar can be chosen, and a locked one shows how it is unlocked', async () => {
  await enter();
  await openInfo();
  // The badge is there before the avatar panel has been visited and must be gone at the end of the
  // test.
  expect(game.find('red_playerIcon')).not.toBeNull();
  await game.tap('btn_changePlayerIcon');
  await game.until('PrefabUI_PlayerChangeImagePanel');
  await game.wait(0.5);
  // The list starts with the current avatar, then the owned heroes by quality, then the locked ones.
  await tapRow('avatarList', 1);
  const chosen = dressedAs();
  expect(GameData.getInstance().isUnlockAvatar(chosen) && chosen > 0).toBe(true);
  await tapRow('avatarList', 6);
  // A locked avatar comes from either an outfit or a partner, and the hint may name either.
  // Tapping it must leave the worn avatar unchanged.
  expect(game.find('rt_unlock')?.text).toMatch(/^获得(时装|伙伴).+后解锁$/);
  expect(dressedAs()).toBe(chosen);
  await tapRow('avatarList', 1); // back to the current avatar
  expect(game.find('rt_unlock')).toBeNull();
  ui.close('PrefabUI_PlayerChangeImagePanel');
  await game.wait(0.5);
  expect(game.find('red_playerIcon')).toBeNull();
});

test('the notice panel keeps its tab, but opens on the second one while the service has no notice', async () => {
  await enter();
  const reopen = async (): Promise<number | undefined> => {
    ui.close('PrefabUI_GameNotice');
    await game.wait(0.5);
    await ui.open('PrefabUI_GameNotice');
    await game.wait(0.5);
    // Gives the lowest tab whose selected mark is found, or undefined if no tab has one.
    return [1, 2, 3].find((tab) => game.find(`nd_tab${tab}/selected`));
  };
  expect(await reopen()).toBe(1);
  await game.tap('nd_tab3');
  expect(await reopen()).toBe(3);
  // Empties the list in place, so whoever holds the same array sees the notices disappear as well.
  GameData.getInstance().resSrvNotice?.list.splice(0);
  // The entries are evaluated in order, so the first tab is looked up after the panel has
  // reopened. Tab 3 was the last choice, yet the panel must now open on 2.
  expect([await reopen(), game.find('nd_tab1')]).toEqual([2, null]);
});

test('developers see the breakdown of attack and hit points, and can use the display switches', async () => {
  await enter();
  // Set before the panel opens, so that the panel is built with the developer controls this test
  // taps.
  Consts.IS_GM = true;
  await openInfo();
  await game.tap('tg_bullet');
  expect(BulletManager.getInstance().isShowPart).toBe(false);
  await game.tap('btn_gmAttr');
  // A missing label becomes NaN, which equals no total, so it cannot pass as a zero share.
  const value = (name: string): number => Number(game.find(`lb_detail_${name}`)?.text);
  for (const [kind, total] of [
    ['atk', GameData.getInstance().getAttack()],
    ['hp', GameData.getInstance().getHp()],
  ]) {
    // Label names are put together from part and kind, for example `base_atk`. The five parts must
    // add up to the same total that the sum label shows and `GameData` computes.
    const parts = ['base', 'train', 'hero', 'beast', 'equip'].map((part) => value(`${part}_${kind}`));
    expect([value(`${kind}`), parts.reduce((sum, part) => sum + part)]).toEqual([total, total]);
  }
});

test('a player without a chosen name is asked for one once', async () => {
  await enter({}, 4);
  await new Promise<void>((done) => askGame('POST stage/sweep/gm', { stage: 5 }, () => done()));
  const asked: boolean[] = [];
  // Both visits take the same steps, so only what the first one left behind can make the second
  // differ.
  for (let visit = 0; visit < 2; visit++) {
    GuideManager.getInstance().checkSysGuide();
    // Looks up to 20 times, half a second apart, and taps away unlock tips that lie in front. On
    // the second visit the loop runs its full length, so the panel's absence is not just a matter
    // of looking too early.
    for (let i = 0; i < 20 && !game.find('PrefabUI_PlayerNameChangePanel'); i++) {
      if (game.find('PrefabTip_SystemUnlock/back')) await game.tap('PrefabTip_SystemUnlock/back');
      await game.wait(0.5);
    }
    asked.push(game.find('PrefabUI_PlayerNameChangePanel') !== null);
    panelTour.closeAll();
    await game.wait(0.5);
  }
  expect(asked).toEqual([true, false]);
});

test('the first name is free, the next one has to be paid', async () => {
  await enter();
  // Brings the balance to exactly 299 whatever the player held before; the difference is negative
  // if that was more. This is one short of the price of 300.
  await gain(EItemID.DIAMOND, 299 - ItemManager.getInstance().getNum(EItemID.DIAMOND));
  const { nickName } = GameData.getInstance();
  const rename = async (name: string) => {
    // A refused name leaves the panel open, so it is opened again only after it has closed.
    if (!game.find('PrefabUI_PlayerNameChangePanel')) ui.open('PrefabUI_PlayerNameChangePanel');
    await game.wait(0.5);
    await game.type('ed_playerName', name);
    await game.tap('PrefabUI_PlayerNameChangePanel/btn_yes');
    await game.wait(0.5);
  };
  ui.open({ panel: 'PrefabUI_PlayerNameChangePanel', data: { isShowRemind: true } });
  await game.wait(0.5);
  touches.tap(375, 200); // a tap beside the card does not close the reminder
  await game.wait(0.5);
  await game.tap('PrefabUI_PlayerNameChangePanel/btn_no');
  await game.wait(0.5);
  expect(ui.openNames).toEqual([]);
  // An empty name, the current name and a refused word each leave both the name and the open panel
  // as they were.
  await rename('');
  await rename(nickName);
  await rename('外挂');
  expect([GameData.getInstance().nickName, ui.openNames]).toEqual([nickName, ['PrefabUI_PlayerNameChangePanel']]);
  // Eight characters go in and seven are kept. This first change succeeds although the balance is
  // below the price.
  await rename('安娜安娜安娜安娜');
  expect([GameData.getInstance().nickName, ui.openNames]).toEqual(['安娜安娜安娜安', []]);
  await rename('小明');
  expect(GameData.getInstance().nickName).toBe('安娜安娜安娜安');
  panelTour.closeAll();
  // The 300th diamond makes the same name acceptable, and paying leaves 299 + 1 - 300 = 0.
  await gain(EItemID.DIAMOND, 1);
  await rename('小明');
  expect([GameData.getInstance().nickName, ItemManager.getInstance().getNum(EItemID.DIAMOND)]).toEqual(['小明', 0]);
});

/** Titles for winning a week: +3 % and +15 % attack and hit points. */
const [SILVER, KING] = [500008, 500014];

test('a title is won and worn, raises the power shown in the profile, and expires', async () => {
  await enter({ [SILVER]: 1 });
  const titles = TitleManager.getInstance();
  // A title that was already owned on entering is listed but does not count as new.
  expect([titles.newTitleIds, titles.sorted()[0]?.configId]).toEqual([[], SILVER]);
  const { score } = GameData.getInstance();
  // The counts must be recorded before the gain, since the reward panel requested below is based
  // on them.
  ItemManager.getInstance().recordsCurNum();
  await gain(KING, 1);
  ItemManager.getInstance().doShowGetRewardByRecords();
  await game.until('PrefabTip_ShowReward');
  expect(titles.newTitleIds).toEqual([KING]);
  await game.wait(2);
  panelTour.closeAll();
  await openInfo();
  ui.open({ panel: 'PrefabUI_PlayerChangeImagePanel', data: { selectTabIndex: 1 } });
  await game.wait(0.5);
  await tapRow('titleList', 1);
  // Looking at the title takes it off the list of new ones. Its remaining time is 7 days and 23
  // hours, so the sleep of eight days further down outlasts it.
  expect([game.find('lb_time')?.text, titles.newTitleIds]).toEqual(['7天23时', []]);
  await game.tap('btn_equip');
  await game.wait(0.5);
  // The rates count in ten-thousandths: 1500 is 15 %. Only the worn title contributes, otherwise
  // the 3 % of the other one would make it 1800.
  expect([titles.attrMap, game.find('btn_unEquip') !== null]).toEqual([{ attackRate: 1500, hpRate: 1500 }, true]);
  expect(GameData.getInstance().score).toBeGreaterThan(score);
  ui.close('PrefabUI_PlayerChangeImagePanel');
  await game.wait(0.5);
  expect(game.find('PrefabUI_PlayerInfoPanel/lb_score')?.text).toBe(`${GameData.getInstance().score}`);
  game.sleep(8 * 86400);
  await game.wait(2);
  // Both titles have run out, and they stay on this list until the panel announcing it has been
  // shown and closed.
  expect([titles.curRoleTitle, titles.timeOverTitleIds]).toEqual([null, [SILVER, KING]]);
  panelTour.closeAll();
  ui.open({ panel: 'PrefabUI_PlayerChangeImagePanel', data: { selectTabIndex: 1 } });
  await game.until('PrefabUI_TitleTimeOverPanel');
  ui.close('PrefabUI_TitleTimeOverPanel');
  await game.wait(0.5);
  expect(titles.timeOverTitleIds).toEqual([]);
});
