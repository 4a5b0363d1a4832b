// Never run. Each line is a mistake that `npm run types` must reject; the check fails when one becomes legal.
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { installHooks } from '#shell/events/hooks';
import { prompt } from '#shell/prompt';
import { ui } from '#ui/panels/ui';
import { hooks } from '../src/wiring/hooks.ts';

// @ts-expect-error misspelt panel
ui.open('PrefabUI_ShopPannel');
// @ts-expect-error misspelt panel
ui.close('PrefabUI_ShopPannel');
// @ts-expect-error missing data
ui.open('PrefabUI_FoundationPanel');
// @ts-expect-error missing data
ui.open({ panel: 'PrefabUI_FoundationPanel' });
// @ts-expect-error missing data
prompt.open('PrefabUI_FoundationPanel');
// @ts-expect-error misspelt key
ui.open({ panel: 'PrefabUI_FoundationPanel', data: { fundId: 1 } });
// @ts-expect-error wrong type of a value
ui.open({ panel: 'PrefabUI_FoundationPanel', data: { foundId: '1' } });
// @ts-expect-error data for a panel that takes none
ui.open({ panel: 'PrefabUI_FoundationListPanel', data: { foundId: 1 } });

// @ts-expect-error unknown event
eventer.emit('EVENT_BOX_CHOSE');
// @ts-expect-error missing argument
eventer.emit(GameEvent.EVENT_BOX_CHOOSE, 1);
// @ts-expect-error argument of an event that has none
eventer.emit(GameEvent.EVENT_REFRESH_ITEM, 1);
// @ts-expect-error listener of another payload
eventer.on(GameEvent.EVENT_BOX_CHOOSE, (name: string) => name);

const { camp: _camp, ...withoutCamp } = hooks;
// @ts-expect-error a set of hooks without an implementation
installHooks(withoutCamp);
// @ts-expect-error a hook without an implementation
installHooks({ ...hooks, camp: {} });
