/*
 * Shows, hides and reopens the bars on behalf of the framework, which reaches this object through
 * viewHooks while the main scene is on.
 */
import type { MainScreen } from '../../framework/view/viewHooks';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { call, feature } from '../../framework/event/features';

const TOP = 1;
const BOTTOM = 8;

/** The bars around the city. */
export const mainScreen: MainScreen = {
  showBars(mask) {
    // The mask is tested bit by bit: 9 shows both bars, 8 hides the top one. MainUIView gets the
    // whole mask and sorts it out itself.
    Vmgr.getView('ComGroupTop')?.setVisible(!!(mask & TOP));
    Vmgr.getView('MainBottomNavBar')?.setVisible(!!(mask & BOTTOM));
    Vmgr.getView('MainUIView')?.setGroupVisable(mask);
  },

  reopen() {
    const guide = feature<{ reconnecting: boolean }>('GuideModel');
    // Raised only while the views reopen; it is lowered again before the guide's configuration is
    // parsed.
    if (guide) guide.reconnecting = true;
    Vopen('AirShipView');
    for (const bar of ['ComGroupTop', 'MainUIView', 'MainBottomNavBar'] as const) Vmgr.getView(bar)?.open();
    if (guide) guide.reconnecting = false;
    call('GuideCtrl.loginParseConf');
  },
};
