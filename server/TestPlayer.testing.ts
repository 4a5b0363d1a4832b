import { centerApiPb, game, type MessageType, typeOf } from '#proto';
import type { Services } from './createServer.ts';

/** A minimal client for tests and benchmarks: sends the same requests as the page, without a socket. */
export class TestPlayer {
  token = '';
  /** The last request number used. */
  number = 1;
  /** The latest value of every field received so far. */
  state: Partial<game.BaseData> = {};

  constructor(
    private readonly services: Services,
    readonly account = 'player',
    readonly password = 'secret',
  ) {}

  /** Logs in and enters the game. */
  async enter(): Promise<this> {
    this.number = 1;
    this.token = '';
    const { data, msg } = await this.login();
    if (!data) throw new Error(msg);
    await this.post('user/info', game.ReqGoodsByType.create());
    return this;
  }

  /** Logs in; with a request `number` it renews the token instead. */
  async login(number = 0): Promise<centerApiPb.BaseRes> {
    const login = centerApiPb.LoginReq.create({ authKey: this.account, password: this.password });
    const reply = await this.send('POST', '/center/v1/user/login', login, number, centerApiPb.BaseRes);
    this.token = reply.data?.tokenResp?.accessToken ?? this.token;
    return reply;
  }

  post(path: string, message: object, number = ++this.number): Promise<game.BaseRes> {
    return this.play('POST', path, message, number);
  }

  get(path: string, number = ++this.number): Promise<game.BaseRes> {
    return this.play('GET', path, null, number);
  }

  /** The count of an item according to the replies so far. */
  held(item: number): number {
    const { bagAll, gameResource } = this.state;
    if (item === 1) return gameResource?.gold ?? 0;
    if (item === 2) return gameResource?.diamond ?? 0;
    return bagAll?.bagMap[0]?.items.find(({ id }) => id === item)?.num ?? 0;
  }

  private async play(method: string, path: string, message: object | null, number: number): Promise<game.BaseRes> {
    const reply = await this.send(method, `/game/v1/${path}`, message, number, game.BaseRes);
    Object.assign(this.state, reply.data);
    return reply;
  }

  private async send<T extends object>(
    method: string,
    path: string,
    message: object | null,
    number: number,
    type: MessageType<T>,
  ): Promise<T> {
    const headers = {
      'Content-Type': number > 0 ? `application/protobuf;x=${number}` : 'application/protobuf',
      ...(this.token && { Authorization: this.token }),
    };
    const body = message ? typeOf(message)?.encode(message) : undefined;
    return type.decode((await this.services.handle(method, path, headers, body)).body);
  }
}
