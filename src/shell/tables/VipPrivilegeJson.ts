import { Table } from './Table.ts';

/** What a monthly card is good for. */
export interface VipPrivilegeRow {
  id: number;
  desc: string;
  privilegeValue: number;
}

export const VipPrivilegeJson = new Table<VipPrivilegeRow>('VipPrivilege');
