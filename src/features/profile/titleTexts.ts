import { time } from '#shell/net/time';
import type { TitleRow } from '#shell/tables/TitleJson';
import { Language } from '#shell/text/Language';
import { GameUtil } from '#ui/texts/GameUtil';
import { ETitleTimeType } from './TitleConst.ts';
import type { TitleInfo } from './TitleInfo.ts';

/** How long a title lasts, as its table tells: what the span is called, and the span. */
export function titleSpan({ timeType, limitTime }: TitleRow): [name: string, span: string] {
  if (timeType === ETitleTimeType.limit_date) {
    return [Language.getStrByStr('结束日期: '), time.format(limitTime, Language.getStrByStr('yyyy年mm月dd日'))];
  }
  const isForEver = timeType === ETitleTimeType.all_time;
  const span = isForEver ? Language.getStrByStr('永久') : Language.getStrByStr('{day}天', { day: limitTime });
  return [Language.getStrByStr('有效时间: '), span];
}

/** "攻击力" and "+3%", for each attribute. */
export const titleAttributes = (title: TitleInfo): [name: string, value: string][] =>
  title
    .getTitleAttrArray()
    .map(({ type, value }) => [GameUtil.getAttrNameStr(type), `+${GameUtil.getAttrValStrByAttrType(type, value)}`]);
