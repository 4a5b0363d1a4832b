import { createHmac, timingSafeEqual } from 'node:crypto';
import { centerApiPb, type LoginRoute, type RequestOf } from '#proto';
import { enter, enterByChannel } from './accounts.ts';
import type { LoginAttempts } from './LoginAttempts.ts';
import { must } from './Refusal.ts';
import type { Sessions } from './Sessions.ts';
import type { World } from './World.ts';

/** What a login needs to know of its request beside the message. */
export interface LoginContext {
  world: World;
  sessions: Sessions;
  attempts: LoginAttempts;
  /** The client's IP address. */
  sender: string;
  /** The page's present token, sent along with a renewal. */
  token: string;
  /** 0: a first login. */
  number: number;
  /** With which the channel signs its logins; without one there is no channel login. */
  channelKey?: string;
}

export type Login<Request> = (context: LoginContext, request: Request) => Promise<centerApiPb.BaseData>;

/** How far the time of a channel login may lie from ours. */
const CHANNEL_SECONDS = 600;

export const loginCentre: { [R in LoginRoute]: Login<RequestOf<R>> } = {
  async 'user/login'(context, { authKey = '', password = '' }) {
    const { world, attempts, sender } = context;
    const account = await enter(world.store, attempts, { name: authKey, password, sender });
    return answer(context, account);
  },

  /** `sign` is the HMAC-SHA-256 of `openid` and `timestamp`, in hexadecimal digits. */
  async 'ov-login '(context, { openid = '', sign = '', timestamp = '' }) {
    const { world, channelKey } = context;
    must(channelKey && openid, '渠道登录未开启');
    // Written otherwise, a digit could pass from the one to the other: "user0" would be let in as "user".
    must(String(Number(timestamp)) === timestamp, '渠道登录验证失败');
    const right = createHmac('sha256', channelKey).update(`${openid}${timestamp}`).digest();
    const given = Buffer.from(sign, 'hex');
    must(given.length === right.length && timingSafeEqual(given, right), '渠道登录验证失败');
    must(Math.abs(Number(timestamp) - world.now()) <= CHANNEL_SECONDS, '渠道登录已过期');
    return answer(context, enterByChannel(world.store, openid));
  },
};

function answer({ sessions, number, token }: LoginContext, account: number): centerApiPb.BaseData {
  return centerApiPb.BaseData.create({
    tokenResp: number > 0 ? sessions.renew(account, token) : sessions.begin(account),
  });
}
