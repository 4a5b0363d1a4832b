import { createHmac, timingSafeEqual } from 'node:crypto';
import { centerApiPb, type LoginRoute, type RequestOf } from '#proto';
import { enter, enterByChannel } from './accounts.ts';
import type { LoginAttempts } from './LoginAttempts.ts';
import { must } from './Refusal.ts';
import type { Sessions } from './Sessions.ts';
import type { World } from './World.ts';

/** The parts of a login request besides its message. */
interface LoginContext {
  world: World;
  sessions: Sessions;
  attempts: LoginAttempts;
  /** The client's IP address. */
  sender: string;
  /** The client's current token, sent with a renewal. */
  token: string;
  /** The request number: 0 for a login, greater for a token renewal. */
  number: number;
  /** The key with which the channel signs its logins; without it, channel logins are refused. */
  channelKey?: string;
}

export type Login<Request> = (context: LoginContext, request: Request) => Promise<centerApiPb.BaseData>;

/** The largest accepted difference between a channel login's timestamp and the machine's clock. */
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
    // Requires the canonical form. Otherwise a signature for "user0" + "123" would also be valid for "user" + "0123".
    must(String(Number(timestamp)) === timestamp, '渠道登录验证失败');
    const right = createHmac('sha256', channelKey).update(`${openid}${timestamp}`).digest();
    const given = Buffer.from(sign, 'hex');
    must(given.length === right.length && timingSafeEqual(given, right), '渠道登录验证失败');
    must(Math.abs(Number(timestamp) - world.machineTime()) <= CHANNEL_SECONDS, '渠道登录已过期');
    return answer(context, enterByChannel(world.store, openid));
  },
};

function answer({ sessions, number, token }: LoginContext, account: number): centerApiPb.BaseData {
  return centerApiPb.BaseData.create({
    tokenResp: number > 0 ? sessions.renew(account, token) : sessions.begin(account),
  });
}
