import { DBFactory } from '../../framework/anim/DBFactory';
import { loadGroup } from '../../framework/res/loadGroup';
import { RES_DIR_DB_UI } from '../../framework/util/resDirs';
import { viewCode } from '../../framework/view/ViewCode';

/** They stand around the city, beside all windows. */
export const BARS = ['ComGroupTop', 'MainUIView', 'MainBottomNavBar'] as const;

export const codeOfCity = () => Promise.all(['AirShipView', ...BARS].map((name) => viewCode.load(name)));

/** Brings what the city shows. What could not be had holds nobody up. */
export const bringCity = (priority?: number) =>
  Promise.allSettled([codeOfCity(), loadGroup('res_main_loading', priority), DBFactory.bring(RES_DIR_DB_UI, 'CloudDeispersal2')]);
