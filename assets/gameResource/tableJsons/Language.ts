/*
 * Builds the language table from the translations plus generated names for the tower floors,
 * deriving the traditional text character by character.
 */
import type { LanguageRow } from '#shell/tables/LanguageJson';
import { table } from '../../../tools/assets/table.ts';
import { TRANSLATIONS } from './_translations.ts';
import EndlessTower from './EndlessTower.ts';

/** Pairs of a simplified character and its traditional form. */
const TRADITIONAL = [
  '确確关關闭閉录錄开開游遊戏戲继繼续續欢歡点點击擊处處载載资資网網络絡错錯误誤请請试試稳穩连連败敗账賬号號为為务務战戰斗鬥词詞统統暂暫启啟伙夥级級锁鎖获獲费費购購买買总總价價领領键鍵奖獎励勵无無选選择擇',
  '进進结結过過动動余餘时時间間后後数數来來弹彈广廣规規则則说說删刪图圖邮郵节節鉴鑑昵暱称稱训訓练練营營护護坛壇灵靈场場尽盡炼煉赛賽巅巔装裝备備险險馆館宝寶线線礼禮运運转轉盘盤庆慶会會兑兌换換码碼输輸风風',
  '优優诗詩传傳话話师師难難梦夢伤傷闪閃远遠挡擋复復冻凍属屬览覽础礎随隨机機阶階满滿阵陣个個额額评評质質较較认認吗嗎达達内內项項觉覺单單体體斩斬杀殺减減辅輔层層袭襲强強现現详詳疗療据據计計变變们們还還历歷',
  '长長没沒预預晋晉虚虛',
].join('');

const traditionalOf = new Map(
  Array.from({ length: TRADITIONAL.length / 2 }, (_, i) => [TRADITIONAL[2 * i], TRADITIONAL[2 * i + 1]]),
);

/**
 * Characters without a pair stay unchanged. Context is ignored, so each character has one
 * traditional form everywhere.
 */
const toTraditional = (text: string): string => [...text].map((one) => traditionalOf.get(one) ?? one).join('');

const floors = EndlessTower.rows.map(({ id, name }): [string, string] => [name, `Floor ${id}`]);

/**
 * Numbers follow list order, so adding a translation shifts the numbers of all floor names.
 */
export default table<LanguageRow>(
  '限时',
  [...Object.entries(TRANSLATIONS), ...floors].map(([chs, en], i) => ({
    限时: i + 1,
    chs,
    cht: toTraditional(chs),
    en,
  })),
);
