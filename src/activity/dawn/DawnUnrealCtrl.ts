import type { magic } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { OthersHeroHelper } from '../../hero/collection/others/OthersHeroHelper';
import { DawnUnrealModel } from './DawnUnrealModel';

/** Changes what the heroes of the dream wear. */
export class DawnUnrealCtrl extends BaseController<DawnUnrealModel> {
  constructor() {
    super(DawnUnrealModel.ins());
  }

  private get tab() {
    return { themeact_no: call('ThemeActivityModel.getThemetId') ?? 0, tab_no: this.model.info?.tab_no ?? 0 };
  }

  /** A hero learns something at a place. */
  sendEquipRune(hero_id: number, pos: number, item_no: number): void {
    this.send(4761, { ...this.tab, hero_id, pos, item_no }, (info) => this.model.updateUIInfo(info));
  }

  /** The magic wares of a team, counted from 0. */
  sendMagics(index: number, magics: readonly magic.Place[]): void {
    this.send(4762, { ...this.tab, index, magics: [...magics] }, (info) => this.model.updateUIInfo(info));
  }

  /** Shows the team that somebody has shared in the chat. */
  sendLookShare(no: number, uid: number | string = 0, server_id = 0): void {
    this.send(4763, { no, uid: Number(uid), server_id }, ({ heroes = [], name, photo }) => {
      OthersHeroHelper.showAllHeroView(heroes, photo, name);
    });
  }
}
