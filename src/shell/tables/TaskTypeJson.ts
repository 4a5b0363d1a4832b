/*
 * Gives access to the table "TaskType", whose rows carry only an id.
 */
import { Table } from './Table.ts';

export const TaskTypeJson = new Table<{ id: number }>('TaskType');
