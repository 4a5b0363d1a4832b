/*
 * Keeps a user id and an upload flag as one section of the saved document. `newDay` clears that
 * flag together with the load flag, which `SaveManager` stores itself.
 */
import { SaveManager } from './SaveManager.ts';

interface CloudSection {
  userId: string;
  isUploadToday: boolean;
}

/** The saved game's section about cloud uploads. */
export class CloudMananger {
  private static instance: CloudMananger | null = null;

  static getInstance(): CloudMananger {
    CloudMananger.instance ??= new CloudMananger();
    return CloudMananger.instance;
  }

  userId = '';
  isUploadToday = false;

  getSaveObj(): CloudSection {
    return { userId: this.userId, isUploadToday: this.isUploadToday };
  }

  setSaveObj(section?: CloudSection): void {
    // Without a section the current values stay as they are.
    if (section) ({ userId: this.userId, isUploadToday: this.isUploadToday } = section);
  }

  newDay(): void {
    this.isUploadToday = false;
    SaveManager.getInstance().isCloudLoadToday = false;
  }
}
