/*
 * Draws a tier on the map as an island with its yield, the marks for what the player may do, his
 * portrait if he stands there, and clashing swords while he fights for it. The data is just the
 * number of the tier; everything else is looked up from OreHelper, OreModel and the fight classes
 * when it changes. The map tells each item through setSeen whether it is on the screen, and the
 * island is first made then. A tap leads to a tip, back into a running battle, or into an area of
 * the tier.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { FightModel } from '../../../battle/flow/FightModel';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { onInk, onPicture } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { ORE_FIGHT, ORE_TEAMS, OreConst } from '../OreConst';
import { Access, OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';

const WIDTH = 405;
const HEIGHT = 300;
const MARK_Y = 100;
const MARK_SIZE = 0.8;

/** The words that say what the player may do there. */
const MARKS: Readonly<Record<number, readonly string[]>> = {
  [Access.SAFE]: ['img_sjzd_anquan_ysz_png'], [Access.PLUNDER]: ['img_sjzd_kelue_ysz_png'],
  [Access.OCCUPY]: ['img_sjzd_kezhan_ysz_png', 'img_sjzd_kelue_ysz_png'],
};

const mark = { is: 'Picture', height: 44 } as const;

/**
 * grpDB has no size and sits in the middle, so an animation at 0, 0 is centred on the item. The
 * marks and the portrait take no touches and leave them to the item.
 */
const skin = {
  self: { is: 'Self', width: WIDTH, height: HEIGHT, touchable: true },
  grpDB: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0 },
  grpMark: { is: 'Group', midX: 0, midY: 0, row: { gap: 16, alignY: 'middle' }, touchable: false, parts: {
    imgMark1: mark, imgMark2: mark,
    labMark: { is: 'Label', ...onPicture.strong, size: 22 },
  } },
  grpName: { is: 'Ink', midX: 0, bottom: 24, width: 284, height: 82, parts: {
    grpTitle: { is: 'Group', left: 18, top: 6, row: { gap: 8, alignY: 'middle' }, parts: {
      imgType: { is: 'Picture', height: 38 }, imgLayer: { is: 'Picture', height: 38 },
    } },
    grpEarn: { is: 'Group', left: 18, bottom: 8, row: { gap: 6, alignY: 'middle' }, parts: {
      imgCoin: { is: 'Picture', width: 26, height: 26, source: 'icon/item/100022.png' },
      labEarn: { is: 'Label', ...onInk.strong, size: 20 },
    } },
    btnLook: { is: 'IconButton', right: 8, top: 10, scale: 0.76, icon: 'icon/funcicons/friends.png' },
  } },
  grpHead: { is: 'Group', left: 40, top: 10, width: 88, height: 88, touchable: false, parts: {
    head: { is: 'BaseHeadView' },
  } },
} satisfies Parts;

/** A tier as an island on the map: what it yields, what the player may do there, and where he stands himself. */
export class OreTierItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;
  /**
   * Stays null until the item has both data and been seen, so tiers that the player never scrolls
   * to cost no animation.
   */
  private island: BaseUIEntity | null = null;
  /**
   * Exists only while the battle for this tier goes on.
   */
  private battle: BaseUIEntity | null = null;
  private isSeen = false;

  protected override addEvents(): void {
    const { btnLook } = this.ui, fights = FightModel.ins();
    this.addTouchEvent(btnLook, () => Vopen('OreTierRoleView', this.data));
    // The item hears taps on its button as well, so a hit on btnLook is left out; otherwise one
    // tap would open two windows.
    this.addTouchEvent(this, ({ hit }) => !btnLook.holds(hit) && this.enter());
    // Both events lead to the same method, which works out the state afresh instead of trusting
    // which event came.
    for (const event of ['EVENT_BATLE_OPEN', 'EVENT_BATLE_CLOSE']) fights.onEv(event, this.showBattle, this);
  }

  /** Only islands on the screen move. */
  setSeen(isSeen: boolean): void {
    // Called again and again while the map scrolls, so an unchanged answer ends here.
    if (this.isSeen === isSeen) return;
    this.isSeen = isSeen;
    // Seen before the data has come, the item only remembers it, and dataChanged makes the island.
    // Seen again later, the island goes on from where it was paused.
    if (isSeen && !this.island && this.data) this.showIsland();
    else if (isSeen) this.island?.resume();
    else this.island?.pause();
  }

  private get row() {
    return OreHelper.getOreTierCnf()[this.data];
  }

  private get isOwn(): boolean {
    // Without tier info this compares undefined with a number, so no island is the player's own.
    return OreModel.ins().tierInfo?.tier_cnt === this.data;
  }

  protected override dataChanged(): void {
    const { data: tier, isOwn, row, ui } = this, { labEarn, imgType, imgLayer, grpHead, head, grpDB, grpMark } = ui;
    // An access without an entry in MARKS shows no pictures, one with a single entry shows one,
    // and OCCUPY shows two.
    const { access, tip } = OreHelper.getAccess(tier), [first = '', second = ''] = MARKS[access] ?? [];
    // A tier without DBParam is drawn at its full size and in the middle.
    const { scale = 1, center = 0 } = row?.DBParam ?? {};
    labEarn.text = OreHelper.getTierPutEarn(tier) + StringUtils.format(Lang.EVER_HOUR, '');
    // img_sjzd_layer_{1..4}_ysz_png img_sjzd_layer_num_{1..4}_png
    imgType.source = `img_sjzd_layer_${OreHelper.getTierType(tier)}_ysz_png`;
    imgLayer.source = `img_sjzd_layer_num_${OreHelper.getLayer(tier)}_png`;
    grpHead.visible = isOwn;
    if (isOwn) head.setHeadPhoto(RoleModel.ins().getAttrValue(RoleAttr.Photo), 1);
    // A mark without a picture is hidden, so that the words beside it do not keep a gap for it.
    for (const [part, source] of [[ui.imgMark1, first], [ui.imgMark2, second]] as const) {
      part.source = source;
      DisplayUtils.setVisibleAndLayout(part, !!source);
    }
    ui.labMark.text = tip;
    DisplayUtils.setVisibleAndLayout(ui.labMark, !!tip);
    Object.assign(grpDB, { midY: center, scale });
    // The same shift as the island's, so the marks stay on it.
    grpMark.midY = center;
    if (this.isSeen) this.showIsland();
    this.showBattle();
  }

  private showIsland() {
    // dragon/ui/{qing,lan,zi,huang}se{xuanzhong,daiji}
    const colour = OreConst.TierDBColorArr[OreHelper.getTierType(this.data) - 1], dbName = `${colour}se${this.isOwn ? 'xuanzhong' : 'daiji'}`;
    if (this.island) this.island.refresh(dbName);
    else this.island = createDB(dbName, 0, 0, this.ui.grpDB);
  }

  /** Where a battle of the player goes on, swords clash. */
  private showBattle() {
    // Both are needed: the model names the tier of the battle, and FightCtrl tells whether such a
    // fight still exists.
    const isOn = OreModel.ins().currBattleTier === this.data && FightCtrl.ins().getFightTypesExist(ORE_TEAMS);
    // Keeps swords that already clash, as this runs at each change of data and at each battle
    // event.
    if (isOn) this.battle ??= createDB('battle_enemy', WIDTH / 2, MARK_Y, this, MARK_SIZE, MARK_SIZE);
    else {
      this.battle?.release();
      this.battle = null;
    }
  }

  private enter() {
    const { data: tier } = this, { tierInfo, currBattleTier } = OreModel.ins(), { told } = OreHelper.getAccess(tier);
    // A reason from getAccess ends the tap with a tip, before any battle or window is considered.
    if (told) return Toast.popTip(told);
    // The battle is called back only from its own tier. If there is none to return to, the tap
    // goes on and opens the area.
    if (tier === currBattleTier && FightCtrl.ins().returnFightView(ORE_FIGHT)) return;
    // In his own tier the player lands in the area where he stands, elsewhere in the first.
    Vopen('OreAreaView', tier, tierInfo?.tier_cnt === tier ? tierInfo.area_no : 1);
  }
}
