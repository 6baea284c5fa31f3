/*
 * Pairs each kind of feast with its model and its controller, so that shared windows can work on
 * whichever pair they get.
 */
import { GuildDishCtrl } from './GuildDishCtrl';
import { GuildDishKFCtrl } from './GuildDishKFCtrl';
import { GuildDishKFModel } from './GuildDishKFModel';
import { GuildDishModel } from './GuildDishModel';
import { GuildDishZTCtrl } from './GuildDishZTCtrl';
import { GuildDishZTModel } from './GuildDishZTModel';

/** The feast that a window, a pane or a row belongs to. */
export interface Bound {
  model: GuildDishModel;
  cc: GuildDishCtrl;
}

/**
 * A function, so the singletons are looked up when a window asks and not while modules load.
 */
export const toGuild = (): Bound => ({ model: GuildDishModel.ins(), cc: GuildDishCtrl.ins() });
export const toServers = (): Bound => ({ model: GuildDishKFModel.ins(), cc: GuildDishKFCtrl.ins() });
export const toTheme = (): Bound => ({ model: GuildDishZTModel.ins(), cc: GuildDishZTCtrl.ins() });
