import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { GameUtil } from '#ui/texts/GameUtil';
import { ETitleTimeType } from './TitleConst.ts';
import type { TitleInfo } from './TitleInfo.ts';
import { TitleManager } from './TitleManager.ts';

/** Caption and value of a title's duration. `isOffer`: as if it was won now, not that of the player's own title. */
export function titleSpan(title: TitleInfo, isOffer = false): [name: string, span: string] {
  const { timeType, limitTime } = title.c;
  if (timeType === ETitleTimeType.limit_date) {
    const own = isOffer ? 0 : title.titleEndTime;
    const end = own > 0 ? own : TitleManager.getInstance().nextEndDateOf(title);
    return [Language.getStrByStr('结束日期: '), time.format(end, Language.getStrByStr('yyyy年mm月dd日'))];
  }
  const isForEver = timeType === ETitleTimeType.all_time;
  const span = isForEver ? Language.getStrByStr('永久') : Language.getStrByStr('{day}天', { day: limitTime });
  return [Language.getStrByStr('有效时间: '), span];
}

/** Name and value of each attribute, such as "攻击力" and "+3%". */
export const titleAttributes = (title: TitleInfo): [name: string, value: string][] =>
  title
    .getTitleAttrArray()
    .map(({ type, value }) => [GameUtil.getAttrNameStr(type), `+${GameUtil.getAttrValStrByAttrType(type, value)}`]);
