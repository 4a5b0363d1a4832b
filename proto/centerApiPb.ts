// biome-ignore-all format: a message a line, made from centerApiPb.proto by generate.ts
import { message, type Named } from './message.ts';

/**
 * The interface and the constant share a name, so one import brings both the type and the message.
 */
export interface BaseRes extends Named<'BaseRes'> { code?: number; msg?: string; data?: BaseData }
/**
 * Each entry is a field's name, type and number. Protobuf identifies fields by number on the wire,
 * so changing one breaks the exchange with the other side, while the order in the string does not
 * matter. `BaseData` is named as text because its constant does not exist yet at this point.
 */
export const BaseRes = message<BaseRes>('centerApiPb.BaseRes', 'code int32 1, msg string 2, data BaseData 3');

export interface BaseData { tokenResp?: TokenResp }
export const BaseData = message<BaseData>('centerApiPb.BaseData', 'tokenResp TokenResp 1');

/** Account login, and the renewal of its token. */
export interface LoginReq extends Named<'LoginReq'> { authType?: number; authKey?: string; zrAppCode?: string; password?: string; version?: string; cuuid?: string }
export const LoginReq = message<LoginReq>('centerApiPb.LoginReq', 'authType int32 1, authKey string 2, zrAppCode string 3, password string 4, version string 5, cuuid string 6');

/** Login with the account of a distribution channel. */
export interface ReqOVLogin extends Named<'ReqOVLogin'> { openid?: string; sign?: string; zrAppCode?: string; timestamp?: string; version?: string }
/**
 * `timestamp` is a string here, unlike the int64 times in `TokenResp`.
 */
export const ReqOVLogin = message<ReqOVLogin>('centerApiPb.ReqOVLogin', 'openid string 1, sign string 2, zrAppCode string 3, timestamp string 4, version string 5');

export interface TokenResp { accessToken?: string; refreshAfter?: number; accessExpire?: number; serverNow?: number }
/**
 * The int64 fields are typed as `number`, which is exact only up to 2^53 - 1.
 */
export const TokenResp = message<TokenResp>('centerApiPb.TokenResp', 'accessToken string 1, refreshAfter int64 2, accessExpire int64 3, serverNow int64 4');

/** Not used by this game. */
export type RegisterReq = object;
export const RegisterReq = message<RegisterReq>('centerApiPb.RegisterReq', '');

export type RegisterResp = object;
export const RegisterResp = message<RegisterResp>('centerApiPb.RegisterResp', '');

/**
 * Declares no fields: the token fields are in `TokenResp`, which `BaseRes` holds through `data`.
 * As the type is `object`, TypeScript does not check property names on such messages.
 */
export type LoginResp = object;
export const LoginResp = message<LoginResp>('centerApiPb.LoginResp', '');

export type User = object;
export const User = message<User>('centerApiPb.User', '');

export type ReqIDCardVerify = object;
export const ReqIDCardVerify = message<ReqIDCardVerify>('centerApiPb.ReqIDCardVerify', '');

export type WXMiniAuthReq = object;
export const WXMiniAuthReq = message<WXMiniAuthReq>('centerApiPb.WXMiniAuthReq', '');
