/*
 * Draws one tab of the daily realm: the picture and name of a type, its attempts of today, a lock
 * that says when it opens, and a red dot. New data fills the whole tab; after that the count
 * follows news of the realm and the dot follows news of the red points, independently of each
 * other. Whether the tab is lit depends on the lock, the selection and the finger together, and is
 * decided in one place.
 */
import type { EctypeDailyBaseData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { RES_DIR_ICON_ITEM } from '../../framework/util/resDirs';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onPicture } from '../../ui/kit/look';
import { RealmConfigHelper } from './RealmConfigHelper';
import { RealmModel } from './RealmModel';

/** A type of the daily realm among the tabs. */
export interface RealmTab {
  EctypeType: number;
  conf: EctypeDailyBaseData;
  /**
   * Worked out when the realm window fills its list; the tab itself does not check again.
   */
  unlock: boolean;
}

const back = { ...full, left: 2, right: 2 };

const skin = {
  self: { is: 'Self', width: 178, height: 148, childrenTouchable: false },
  imgBack: { is: 'Picture', ...back, source: 'kit/row-ink' },
  imgLight: { is: 'Picture', ...back, source: 'kit/tab-ink-on', visible: false },
  icon: { is: 'Picture', midX: 0, top: 10, width: 68, height: 68 },
  lab_title: { is: 'Label', ...onPicture.strong, midX: 0, top: 80 },
  lab_num: { is: 'Label', ...onPicture.note, size: 20, midX: 0, top: 112 },
  grp_lock: {
    is: 'Group', ...full, parts: {
      labOpen: { is: 'Locked', midX: 0, top: 30 },
    },
  },
  imgRed: { is: 'RedDot', right: 2, top: -6 },
} satisfies Parts;

/** Its tab: what is left of today, or when it opens. */
export class RealmViewItemRenderer extends BaseItemRender<RealmTab, typeof skin> {
  static override skin: object = skin;
  private isPressed = false;

  protected override addEvents(): void {
    const red = RedPointModel.ins(), model = RealmModel.ins();
    this.addEUIEvent(this, 'down', () => this.press(true));
    // A touch can end over the tab, outside it, or by being lost. If one of these were left out,
    // the tab could stay lit after the finger is gone.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(this, end, () => this.press(false));
    this.refreshOn(this.showCount, model.postEctypeDailyBattleUI, ...model.on('PUSH'));
    this.refreshOn(this.showRed, red.postServerRPUpdate, red.postNewFuncRPUpdate);
  }

  protected override dataChanged(): void {
    const { icon, lab_title, grp_lock, labOpen } = this.ui, { conf, unlock } = this.data;
    icon.source = `${RES_DIR_ICON_ITEM}${conf.Button}.png`;
    lab_title.text = conf.EctypeName;
    grp_lock.visible = icon.greyed = !unlock;
    labOpen.show(conf.FuncOpenNo);
    this.showCount();
    this.showRed();
    this.invalidateState();
  }

  /**
   * A locked tab does not light up, not even while it is pressed.
   */
  protected override invalidateState(): void {
    this.ui.imgLight.visible = this.data.unlock && (this.selected || this.isPressed);
  }

  private press(on: boolean) {
    this.isPressed = on;
    this.invalidateState();
  }

  /**
   * Until the server has sent counts for this type, the label shows 0 free attempts, so a tab that
   * is used again does not keep the number of its former type.
   */
  private showCount() {
    const { lab_num } = this.ui, counts = RealmModel.ins().fbDataList[this.data.EctypeType];
    if (counts) RealmConfigHelper.showBattleNum(lab_num, counts.buy_cnt, counts.free_battle_cnt);
    else lab_num.text = `${Lang.HOOK_NUM_FREE_DESC}0`;
  }

  private showRed() {
    // The mark of a new function lights the dot even where no attempt is free, and RealmView
    // removes it when the tab is applied, also if the type turns out to be closed.
    const { EctypeType, conf } = this.data, isNew = RedPointModel.ins().getNewFuncRP([conf.FuncOpenNo]);
    this.ui.imgRed.visible = isNew || RedPointHelper.checkRedTipsNoParams(RealmConfigHelper.realmRedPointNo[EctypeType]);
  }
}
