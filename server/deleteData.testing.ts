import { rmSync } from 'node:fs';

/**
 * Deletes a temporary data folder. Windows keeps databases that are still open, because the library closes them only
 * later.
 */
export function deleteData(folder: string): void {
  try {
    rmSync(folder, { recursive: true });
  } catch (error) {
    if (process.platform !== 'win32') throw error;
  }
}
