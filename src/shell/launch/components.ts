/*
 * Registers the component classes of the launch screens with the engine, as a side effect of
 * importing this module.
 */
import { components } from '#engine';
import { FirstComponent } from './FirstComponent.ts';
import { FirstMain } from './FirstMain.ts';
import { FirstNotice } from './FirstNotice.ts';
import { HotUpdatePrefab } from './HotUpdatePrefab.ts';
import { LaunchComponent } from './LaunchComponent.ts';
import { LoadingBar } from './LoadingBar.ts';
import { LoginBlock } from './LoginBlock.ts';
import { LoginServerList } from './LoginServerList.ts';
import { MessageBox } from './MessageBox.ts';
import { NoticeLink } from './NoticeLink.ts';

// The shorthand properties make each class's identifier its key, so renaming a class also changes
// the key it is registered under.
components.register({
  FirstComponent,
  FirstMain,
  FirstNotice,
  HotUpdatePrefab,
  LaunchComponent,
  LoadingBar,
  LoginBlock,
  LoginServerList,
  MessageBox,
  NoticeLink,
});
