// biome-ignore-all format: a message a line, made from srvMgr.proto by generate.ts
import { message, type Named } from './message.ts';

/**
 * The interface and the constant share a name, so one import serves as type and codec. Change the
 * schema and regenerate instead of editing here, because a test compares this text with the
 * generator's output.
 */
export interface BaseRes extends Named<'BaseRes'> { code?: number; msg?: string; data?: BaseData }
export const BaseRes = message<BaseRes>('srvMgr.BaseRes', 'code int32 1, msg string 2, data BaseData 3');

/**
 * Not `Named`, because `BaseRes` holds it as a field.
 */
export interface BaseData { appStatus?: ResSrvStatus; appNotice?: ResSrvNotice; allBlock?: ResSrvInfo; srvHost?: ResSrvHost }
/**
 * The types named here are defined further down; that works because names are resolved on first
 * use, not on definition.
 */
export const BaseData = message<BaseData>('srvMgr.BaseData', 'appStatus ResSrvStatus 1, appNotice ResSrvNotice 2, allBlock ResSrvInfo 3, srvHost ResSrvHost 4');

/**
 * Has the same single field as `ReqSrvNotice` and `ReqSrvInfo`; `Named` is what lets the compiler
 * tell the three apart.
 */
export interface ReqSrvStatus extends Named<'ReqSrvStatus'> { appCode?: string }
export const ReqSrvStatus = message<ReqSrvStatus>('srvMgr.ReqSrvStatus', 'appCode string 1');

export interface ResSrvStatus { version?: string; battleVersion?: string; status?: number }
/**
 * A sent status of 0 decodes as 0 and a missing one as undefined, so a truthiness check would
 * confuse them.
 */
export const ResSrvStatus = message<ResSrvStatus>('srvMgr.ResSrvStatus', 'version string 1, battleVersion string 2, status int32 3');

export interface ReqSrvNotice extends Named<'ReqSrvNotice'> { appCode?: string }
export const ReqSrvNotice = message<ReqSrvNotice>('srvMgr.ReqSrvNotice', 'appCode string 1');

/**
 * `list` is required: a reply without notices decodes to an empty array.
 */
export interface ResSrvNotice { clientVersion?: string; clientUpUrl?: string; list: SrvNotice[] }
export const ResSrvNotice = message<ResSrvNotice>('srvMgr.ResSrvNotice', 'clientVersion string 1, clientUpUrl string 2, list SrvNotice[] 3');

export interface SrvNotice { notice?: string }
export const SrvNotice = message<SrvNotice>('srvMgr.SrvNotice', 'notice string 1');

export interface ReqSrvInfo extends Named<'ReqSrvInfo'> { appCode?: string }
export const ReqSrvInfo = message<ReqSrvInfo>('srvMgr.ReqSrvInfo', 'appCode string 1');

export interface ResSrvInfo { List: AllSrvInfo[] }
/**
 * The capital in `List` matters to code that reads the field, but the bytes carry just its number,
 * 1.
 */
export const ResSrvInfo = message<ResSrvInfo>('srvMgr.ResSrvInfo', 'List AllSrvInfo[] 1');

/** An area and its servers. */
export interface AllSrvInfo { BlockName?: string; Srvs: Srv[] }
export const AllSrvInfo = message<AllSrvInfo>('srvMgr.AllSrvInfo', 'BlockName string 1, Srvs Srv[] 2');

export interface Srv { id?: number; name?: string; status?: number; openTime?: number; lastLogin?: number }
/**
 * Both int64 fields arrive as plain numbers, because `message.ts` turns off protobufjs's Long
 * support.
 */
export const Srv = message<Srv>('srvMgr.Srv', 'id int32 1, name string 2, status int32 3, openTime int64 4, lastLogin int64 5');

export interface ReqSrvHost extends Named<'ReqSrvHost'> { SrvId?: number }
export const ReqSrvHost = message<ReqSrvHost>('srvMgr.ReqSrvHost', 'SrvId int32 1');

export interface ResSrvHost { url?: string }
export const ResSrvHost = message<ResSrvHost>('srvMgr.ResSrvHost', 'url string 1');
