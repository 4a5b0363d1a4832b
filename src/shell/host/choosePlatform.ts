/*
 * Puts a platform object in API.platform, chosen by Consts.GAME_TYPE at the moment of the call, so
 * configure has to run before it; DEBUG and WECHAT both get Platform_Local.
 */
import { Consts, EGame_Type } from '../launch/Consts.ts';
import { API } from './API.ts';
import { Platform_Android } from './Platform_Android.ts';
import { Platform_IOS } from './Platform_IOS.ts';
import { Platform_Local } from './Platform_Local.ts';

/** The device that this build is for. */
export function choosePlatform(): void {
  if (Consts.GAME_TYPE === EGame_Type.ANDROID) API.platform = new Platform_Android();
  else if (Consts.GAME_TYPE === EGame_Type.IOS) API.platform = new Platform_IOS();
  else API.platform = new Platform_Local();
}
