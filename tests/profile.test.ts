import { afterEach, expect, test, vi } from 'vitest';
import { SettingManager } from '#battle/core/SettingManager';
import { storage } from '#engine';
import { game as message } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.ts';
import { openGame, type PlayedGame } from './harness.ts';

let game: PlayedGame;

afterEach(() => {
  vi.restoreAllMocks();
  expect(game.errors).toEqual([]);
  game.close();
});

async function enter(chapters = 6, items: Record<number, number> = {}): Promise<void> {
  game = await openGame();
  const player = await seasonedPlayer(game.services, { chapters, items });
  await player.post(
    'guide',
    message.GuideRecord.create({ clientJson: JSON.stringify({ guideBeast: 99, guideEquipment: 99 }) }),
  );
  await game.enter();
  await game.wait(1);
}

const isOpen = (panel: string) => () => ui.openNames.includes(panel);

async function openInfo(): Promise<void> {
  await game.tap('nd_player');
  await game.until(isOpen('PrefabUI_PlayerInfoPanel'));
  await game.wait(0.5);
}

test('the profile tells who the player is, keeps the settings, and logs out', async () => {
  await enter();
  await openInfo();
  const { userId, score } = GameData.getInstance();
  expect(['lb_uid', 'lb_score', 'lb_version'].map((name) => game.find(name)?.text)).toEqual([
    userId,
    `${score}`,
    '版本：1.0.1.101',
  ]);
  for (const button of ['btn_music', 'btn_sound', 'btn_effect']) await game.tap(button);
  const settings = SettingManager.getInstance();
  expect(JSON.parse(storage.get(settings.SettingManagerSaveKey) ?? '')).toEqual({
    _musicSwitch: false,
    _soundSwitch: false,
  });
  expect(settings.setting_textShow).toBe('close');
  await game.tap('btn_info');
  await game.wait(0.5);
  expect(game.find('PrefabUI_PlayerAttrShow')?.text).toMatch(/冰系伤害加成：\d+\.\d\d%.*暴击率/s);
  ui.close('PrefabUI_PlayerAttrShow');
  await game.wait(0.5);
  await game.tap('btn_logout');
  await game.until('btn_yes');
  await game.wait(0.5);
  await game.tap('btn_yes');
  await game.until('btn_login', 60);
});
