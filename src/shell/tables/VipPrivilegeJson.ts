import { Table } from './Table.ts';

/** A privilege of the monthly cards. */
export interface VipPrivilegeRow {
  id: number;
  desc: string;
  privilegeValue: number;
}

export const VipPrivilegeJson = new Table<VipPrivilegeRow>('VipPrivilege');
