/*
 * Gives typed access to the table "Upgrade"; lookup and listing come from the shared table class.
 */
import { Table } from './Table.ts';

export interface UpgradeRow {
  id: number;
  name: string;
  instructions: string;
  type: string;
  info: string;
  initLevel: number;
  maxLevel: number;
  gold_init: number;
  gold_add: number;
  value_init: number;
  value_add: number;
}

export const UpgradeJson = new Table<UpgradeRow>('Upgrade');
