import { decodeRequest, type RequestOf, type Route } from '#proto';
import { Refusal } from './Refusal.ts';

/** Decodes the body of a request, or refuses the request when it is malformed. */
export function readRequest<R extends Route>(route: R, body: Uint8Array): RequestOf<R> {
  try {
    return decodeRequest(route, body);
  } catch {
    throw new Refusal('请求无法识别');
  }
}
