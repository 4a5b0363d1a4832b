import type { Node } from '#engine';
import type { ServerEntry } from '../net/ServerList.ts';
import { setText } from './setText.ts';

/** Shows a server's name and its status icon: newest, open or in maintenance. */
export function showServer(node: Node, server: ServerEntry | undefined): void {
  setText(node.find('lb_name') as Node, server?.name ?? '');
  for (const status of [1, 2, 3]) (node.find(`img_state${status}`) as Node).active = status === server?.status;
}
