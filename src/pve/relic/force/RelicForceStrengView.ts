/*
 * Shows one fire beside itself with one more star, and sends the request to raise it. open stores
 * the piece first, then draws what depends on it alone (icons, attributes, suit effects) and ties
 * showCosts to news of the role, the bag and the server day. The conditions and materials come
 * from starCost, which the red points use too, so window and red point judge by the same rules.
 * rise checks again at the moment of the tap, stops at the first obstacle it finds, and closes the
 * window once the request is sent.
 */
import { BagModel } from '../../../bag/BagModel';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { iconOf } from '../../../hero/equip/iconOf';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { RoleModel } from '../../../role/RoleModel';
import { across, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp, type SuitAttr } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { eRelicForceRedType } from './forceRed';
import { isAllowed, levelOf, type Material, materialsFor, nextStar } from './starCost';

const suit = { is: 'List', rowClass: 'BaseSuitAttrRenderer3', column: {} } as const;

const RelicForeStrengSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1010, title: '异火升星', parts: {
      card: {
        is: 'Card', ...across, top: 84, height: 168, parts: {
          itemNow: { is: 'BasePropItem', midX: -150, top: 16 },
          labNameNow: { is: 'Label', ...onPaper.strong, midX: -150, top: 122 },
          imgTo: { is: 'Picture', midX: 0, top: 50, source: 'kit/becomes', scale: 1.3 },
          itemNext: { is: 'BasePropItem', midX: 150, top: 16 },
          labNameNext: { is: 'Label', ...onPaper.strong, midX: 150, top: 122 },
        },
      },
      labTitle1: { is: 'Heading', midX: 0, top: 266 },
      scroll: { is: 'ListBox', ...across, top: 308, height: 180, parts: { listAttr: { is: 'AttrSteps', left: 0, right: 0 } } },
      labTitle3: { is: 'Heading', midX: 0, top: 502 },
      well: {
        is: 'Inset', ...across, top: 548, height: 158, parts: {
          labCur: { is: 'Label', ...onPaper.strong, size: 22, left: 18, top: 12 },
          listCur: { ...suit, left: 18, top: 50 },
          labNext: { is: 'Label', ...onPaper.strong, size: 22, left: 312, top: 12 },
          listNext: { ...suit, left: 312, top: 50 },
        },
      },
      labTitle4: { is: 'Heading', midX: 0, top: 720 },
      listMeteria: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 768, row: { gap: 26 } },
      lblCond: { is: 'Label', ...onPaper.bad, midX: 0, bottom: 112 },
      btnSure: { is: 'GoldButton', midX: 0, bottom: 28 },
    },
  },
} satisfies Parts;

const NOT_WORN = { type: 2, realSuit: false } as const;

/** A strange fire gains a star. */
export class RelicForceStrengView extends BaseWin<typeof RelicForeStrengSkin> {
  static override skin: object = RelicForeStrengSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Set by open before anything is drawn; subKind and the show methods read it without a check.
   */
  private piece!: BagItemInfo;

  override initUI(): void {
    super.initUI();
    const { labTitle1, labTitle3, labTitle4, labCur, labNext, btnSure } = this.ui;
    labTitle1.text = Lang.RELIC_FORCE_STRENG_TITLE1;
    labTitle3.text = Lang.RELIC_FORCE_STRENG_TITLE3;
    labTitle4.text = Lang.RELIC_FORCE_STRENG_TITLE4;
    labCur.text = Lang.RELIC_FORCE_CUR_SUIT_EFF;
    labNext.text = Lang.RELIC_FORCE_NEXT_SUIT_EFF;
    btnSure.label = Lang.MENU_UPSTAR;
    this.addTouchEvent(btnSure, () => this.rise());
  }

  override open(piece: BagItemInfo): void {
    super.open();
    this.piece = piece;
    this.showPiece();
    this.showSuits();
    // These ties are made here and not in initUI because showCosts and the red point's sub-kind
    // both need the piece.
    const { EquipStreng } = eRelicForceRedType, bag = BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE');
    this.refreshOn(this.showCosts, ...RoleModel.ins().on('ATTRS_CHANGED'), ...bag, ...GameSceneModel.ins().on('SERVER_OPEN_DAY_SUC'));
    this.observeRedPoint(RelicModel.ins().postEquipStreng, this.ui.btnSure, EquipStreng, this.subKind);
  }

  private get subKind(): number {
    return Conf.ItemData[this.piece.ItemNo]?.SubKind ?? 0;
  }

  private showPiece() {
    const { itemNow, itemNext, labNameNow, labNameNext, scroll, listAttr } = this.ui, { ItemNo, Streng = 0 } = this.piece;
    const { ItemName = '', Rare = 1 } = Conf.ItemData[ItemNo] ?? {};
    // The star is written into the object that iconOf returns, so each side makes its own call.
    // One shared object would show the higher star on both sides.
    const iconAt = (star: number) => Object.assign(iconOf(this.piece), { Streng: star, isCanClick: true });
    itemNow.data = iconAt(Streng);
    itemNext.data = iconAt(Streng + 1);
    for (const label of [labNameNow, labNameNext]) {
      label.text = ItemName;
      ColorUtil.setColorByQuality(label, Rare);
    }
    // Past the last star the attributes come back as an empty object. That is turned into
    // undefined, so the list gets no next step at all.
    const attrsAt = (star: number) => AttrUtil.getEquipAttrs(ItemNo, star), next = attrsAt(Streng + 1);
    listAttr.show(attrsAt(Streng), Object.keys(next).length ? next : undefined);
    scroll.scrollY = 0;
  }

  private showSuits() {
    const { listCur, listNext } = this.ui, { piece: equip } = this, { Streng: streng = 0 } = equip;
    const { info } = RelicHelp.getSuitInfo({ ...NOT_WORN, slot: RelicHelp.getSlotBySubKind(this.subKind), equip, streng });
    // Rows are copied before their state changes, which leaves the objects from RelicHelp
    // untouched. A state of 'activeState' becomes 'activeState3'; one without that word stays as
    // it is.
    const lit = (rows: readonly SuitAttr[]) => rows.map((row) => ({ ...row, state: row.state.replace('activeState', 'activeState3') }));
    listCur.rows.replaceAll(lit(info));
    // The next column is built from the first row of the current one, with its star plus one: a
    // suit at 2 shows what 3 brings. If there is no current row, the column is emptied.
    listNext.rows.replaceAll(info[0] ? lit(RelicHelp.buildStarAttr(info[0].star + 1, info[0].belong)) : []);
  }

  private showCosts() {
    // mayRise covers the player's level and the server day but not the materials. The button
    // therefore stays enabled when something is short, and rise can lead the player to where it is
    // found. At the last star there is no next row: the materials vanish, the button is disabled
    // and no condition is shown.
    const { listMeteria, lblCond, btnSure } = this.ui, next = nextStar(this.piece), mayRise = !!next && isAllowed(next);
    listMeteria.rows.replaceAll(materialsFor(this.piece).filter(({ need }) => need).map(iconFor));
    btnSure.enabled = mayRise;
    lblCond.text = next && !mayRise ? StringUtils.format(Lang.RELIC_FORCE_STRENG_COND, next.StartDay, next.Grade) : '';
  }

  private rise() {
    const next = nextStar(this.piece);
    if (!next) return;
    const { Grade, StartDay } = next, tell = (text: string, value: number) => Toast.popTip(StringUtils.format(text, value));
    if (levelOf() < Grade) return tell(Lang.RELIC_FORCE_UPSTART_GRADE, Grade);
    if (GameSceneModel.ins().serverOpenDay < StartDay) return tell(Lang.RELIC_FORCE_UPSTART_DAY, StartDay);
    // Relies on the order that materialsFor keeps: copies, cash, then the others.
    const [copies, cash, ...others] = materialsFor(this.piece), isShort = ({ held, need }: Material) => held < need;
    // Short copies win over short cash, and both over the rest; among the rest the last short one
    // is taken. With copies at 2 of 3 and cash short as well, the window opens for the copies.
    const short = [copies!, cash!].find(isShort) ?? others.findLast(isShort);
    if (short) return void Vopen('ItemGetWayView', short.what);
    RelicCtrl.ins().sendStrengMsg(this.piece.Id);
    this.closeSelf();
  }
}

/**
 * A number is the number of an item and a string the key of a money, and each needs its own
 * factory. The held amount goes in as the count, the needed one as needNum.
 */
function iconFor({ what, need, held }: Material): PropItemInfo {
  const icon = typeof what === 'number' ? PropItemInfo.createCfgItem(what, held)! : PropItemInfo.createVirtualdItem(what, held);
  return Object.assign(icon, { needNum: need });
}
