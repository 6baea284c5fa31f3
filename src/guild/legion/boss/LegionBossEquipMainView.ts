/*
 * Shows the worn stones in a ring, the attributes they add up to and a row for each suit that has
 * a description. Opening asks the server for the attributes, which arrive by an event and fill
 * their label directly, while the ring and the suits are redrawn from the models by show. A tap in
 * the ring opens a list of stones for that place, and wearing or taking off a stone comes back as
 * an event that redraws the window.
 */
import type { carmy_boss } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { AttrUtil } from '../../../records/AttrUtil';
import { across, onPaper } from '../../../ui/kit/look';
import { FightNumChangeCom } from '../../../ui/power/FightNumChangeCom';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';
import type { Place } from './LegionStoneSlot';
import { CORE_PLACE, PLACES } from './starStones';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1080, title: '军团星石', parts: {
      ring: { is: 'LegionStoneRing', midX: 0, top: 92 },
      grpAttr: {
        is: 'Inset', ...across, top: 436, height: 112, parts: {
          labAttr: { is: 'Label', ...onPaper.strong, left: 20, right: 20, midY: 0, alignX: 'middle', lineGap: 8 },
        },
      },
      scroll: { is: 'ListBox', ...across, top: 566, bottom: 130, parts: { listSuit: { is: 'List', rowClass: 'LegionSuitRow', column: { gap: 10 } } } },
      btnPlan: { is: 'BlueButton', midX: 0, bottom: 34, label: '星石方案' },
    },
  },
} satisfies Parts;

/** The star stones that the player wears in the battles of the legion, and what their suits bring. */
export class LegionBossEquipMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  static override readonly funcId = Func.LEGION_BOSS;

  override initUI(): void {
    super.initUI();
    const { ring, btnPlan, labAttr } = this.ui, model = LegionBossModel.ins();
    // The core place takes another kind of stone than the rest, so it has a list of its own. Both
    // lists are opened with the place alone, as they change what is worn.
    ring.choose = (pos) => {
      if (pos === CORE_PLACE) Vopen('LegionBossEquipList2View', pos);
      else Vopen('LegionBossEquipListView', pos);
    };
    this.addTouchEvent(btnPlan, () => Vopen('LegionBossEquipPlanView'));
    this.refreshOn(this.show, BagModel.ins().postStarEquip, model.postEquipRp, model.postEquipUpOrOff);
    this.observe(model.postPowerChange, ({ old_score, new_score }) => FightNumChangeCom.isShowNumChange(old_score, new_score, 240));
    this.observe(model.postEquipUi, ({ attr_info = [] }: Partial<carmy_boss.S2c_StarsUi>) => {
      // The pairs become an object keyed by attribute name, so if a name came twice the later
      // value would win. With no attributes the joined text is empty and the hint takes its place.
      const lines = AttrUtil.getAttrArr(Object.fromEntries(attr_info.map(({ name, value }) => [name, value])));
      labAttr.text = lines.map(({ attrName, attrValue }) => `${attrName}+${attrValue}`).join('　') || '镶嵌星石，提升全体英雄在军团首领中的实力';
    });
    // Asked for only after the observers above are set, so that the answer finds its listener.
    LegionBossCtrl.ins().sendEquipUi();
  }

  private show() {
    const { ring, listSuit } = this.ui, ctrl = LegionBossCtrl.ins(), model = LegionBossModel.ins();
    // An empty place gets item number 0.
    const place = (pos: number): Place => ({ pos, itemNo: ctrl.getEquipByPos(pos)?.ItemNo ?? 0, isRed: model.getRedPoint(1, pos) });
    ring.show(PLACES.map(place));
    // The config keys are strings, hence the Number. A suit without a description gives an empty
    // array, which flatMap drops, so it takes no row.
    listSuit.rows.replaceAll(Object.keys(Conf.ArmyItemName).flatMap((suit) => ctrl.getEquitSuitCommonDesc(Number(suit)) ?? []));
  }
}
