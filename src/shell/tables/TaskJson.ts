/*
 * Gives typed access to the table "Task", looked up by its key.
 */
import { Table } from './Table.ts';

export interface TaskRow {
  id: number;
  box: number;
  name: string;
  description: string;
  mini_desc: string;
  type: number;
  info: number;
  num: number;
}

export const TaskJson = new Table<TaskRow>('Task');
