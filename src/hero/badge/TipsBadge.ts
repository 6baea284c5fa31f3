/*
 * Shows the tip of one badge in a mode that parseParam takes from the arguments. For the player's
 * own or a shared badge, setView builds the body at once from the data that came along. In preview
 * mode it asks the server for the values at the highest level and star, and answered builds the
 * body when the matching reply arrives. The arrows open the same window again for the neighbour,
 * so replies for earlier badges can still come in and are sorted out by isAwaited and the numbers
 * in the reply.
 */
import type { gold_badge } from '../../../build/types/messages';
import type { Parts, Visual } from '../../engine';
import { BagHelp } from '../../bag/BagHelp';
import { TipBase } from '../../bag/tips/TipBase';
import { typeLine } from '../../bag/tips/tipLines';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';
import { TipsBaseSkin2 } from '../../bag/tips/TipsBaseSkin2';
import { TipWin } from '../../bag/TipWin';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs } from '../../records/HeroItemInfo';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { BadgeCtrl } from './BadgeCtrl';
import { type BadgeInfo, BadgeShowType } from './BadgeInfo';
import { BadgeLvAttrCom } from './BadgeLvAttrCom';
import { BadgeModel, eBadgeEvent } from './BadgeModel';
import { BadgeTipHead } from './BadgeTipHead';
import { BadgeStarAttrCom } from './BadgeStarAttrCom';
import { BadgeSuitCom } from './BadgeSuitCom';

const arrow = { is: 'Picture', midY: 0, width: 60, height: 64, touchable: true } as const;

const skin = {
  ...TipsBaseSkin2,
  btnLeft: { ...arrow, left: 0, source: 'kit/arrow-left' },
  btnRight: { ...arrow, right: 0, source: 'kit/arrow-right' },
} satisfies Parts;

/**
 * The position is passed on to getRedPoint: 0 for a level, 1 for a star.
 */
const MENU = ['menu_upgrade2', 'menu_upstart'];

/** Says what a badge is: the player's own, another player's, or one at its best with ways to all others. */
export class TipsBadge extends TipBase {
  static override skin: object = skin;
  override menuLine = true;
  private readonly head = new BadgeTipHead();
  private info!: BadgeInfo;
  private mode: BadgeShowType = BadgeShowType.own;
  /**
   * True from asking until the matching answer is in; without it a repeated answer would build the
   * body again.
   */
  private isAwaited = false;

  override initUI(): void {
    super.initUI();
    const model = BadgeModel.ins();
    this.ui.grpContent.add(this.head);
    this.addTouchEvent(this.head.ui.btnShare, () => ShareHelper.open({ shareType: Share.BADGE, shareData: this.info }));
    // The arrows are added by the skin here and aren't part of TipsBaseSkin2, so they are fetched
    // by name.
    this.addTouchEvent(this.part<Visual>('btnLeft')!, () => this.step(-1));
    this.addTouchEvent(this.part<Visual>('btnRight')!, () => this.step(1));
    this.observe('BadgeCtrl.callBackGetInfo', this.answered);
    model.onEv(eBadgeEvent.BADGE_INFO, this.askAgain, this);
    this.refreshOn(this.addBtnRedImg, model.postItemRed);
  }

  override parseParam(args: readonly unknown[]): void {
    // Without a mode the badge counts as the player's own.
    const [info, mode = BadgeShowType.own] = args as [BadgeInfo, BadgeShowType?];
    this.info = info;
    this.mode = mode;
    // Its fragment stands for it where tips ask for an item.
    super.parseParam([BagHelp.bagInfo({ ItemNo: info.cfg.NeedItemNo, Rare: info.cfg.Rare }), ...args.slice(1)]);
  }

  override setView(): void {
    const { info, mode, head: { ui: { item3, btnShare } } } = this, { data } = info, isPreview = mode === BadgeShowType.preview;
    super.setView();
    // The picture in the head takes the place of the usual item icon, which would show the
    // fragment.
    this.ui.item.visible = false;
    item3.source = info.icon;
    btnShare.visible = mode === BadgeShowType.own;
    for (const name of ['btnLeft', 'btnRight']) this.part<Visual>(name)!.visible = isPreview;
    // Set before asking. Leaving preview mode clears it, so an answer still on its way can't
    // overwrite another badge's body.
    this.isAwaited = isPreview;
    if (isPreview) this.ask();
    else this.showBody(data?.attr_info ?? {}, data?.appreisal ?? 0);
  }

  override setName(): void {
    const { labName } = this.ui, { cfg: { Name, Rare }, data, lvMax } = this.info;
    // A badge without data is named with its highest level, which is what the atlas shows.
    labName.text = `${Name} ${StringUtils.format(Lang.LV3, data?.grade ?? lvMax)}`;
    ColorUtil.setColorByQuality(labName, Rare, false, true);
  }

  override setInfo(): void {
    this.setInfos([typeLine(Lang.BADGE_TYPE)]);
  }

  /** How many fragments there are doesn't belong here. */
  override checkIsEquip(): boolean {
    return true;
  }

  override judgeMenuItem(btnName: string): boolean {
    // Levels and stars are offered for the player's own badge alone, not for a shared one or in
    // the atlas.
    return this.mode === BadgeShowType.own && MENU.includes(btnName);
  }

  override addBtnRedImg(): void {
    MENU.forEach((name, i) => {
      // Red marks can be refreshed by an event while there is no menu or a button is absent, so
      // both are checked.
      const button = this.menuBtns?.getBtn(name);
      if (button) button.red = BadgeModel.ins().getRedPoint(1, this.info.badgeNo, i);
    });
  }

  override onMenuBtnsClick(btnName: string): void {
    super.onMenuBtnsClick(btnName);
    // The flag chooses the page of BadgeUpView: true for levels, false for stars.
    Vopen('BadgeUpView', this.info, btnName !== 'menu_upstart');
  }

  private step(by: number) {
    // Opening again runs parseParam and setView for the neighbour, and the name changes before its
    // values have arrived.
    this.open(BadgeModel.ins().getMapData(this.info.badgeNo, by), BadgeShowType.preview);
  }

  private ask() {
    const { badgeNo, lvMax, starMax } = this.info;
    BadgeCtrl.ins().sendGetItemInfo(badgeNo, lvMax, starMax);
  }

  /** The answer may have gone with the line. */
  private askAgain() {
    // Asks again only while an answer is due, so an own or shared tip sends nothing.
    if (this.isAwaited) this.ask();
  }

  private answered({ badge_no, grade, star, attr_info = {}, appreisal = 0 }: Partial<gold_badge.S2c_GetBadgeAttr>) {
    const { badgeNo, lvMax, starMax } = this.info;
    // After four quick taps four answers come in; the first three carry other badge numbers and
    // are dropped. Level and star are checked too, since an answer for a lower level would show
    // wrong values.
    if (!this.isAwaited || badge_no !== badgeNo || grade !== lvMax || star !== starMax) return;
    this.isAwaited = false;
    this.showBody(attr_info, appreisal);
  }

  private showBody(attrs: Attrs, score: number) {
    const { info, mode, params } = this, { cfg: { LvAttr, SuitNo, Info } } = info, { menu_upgrade2, menu_upstart2 } = TipWin.TipMenuList;
    // The window is used again for other badges, so the old groups must go before new ones are
    // added.
    this.removeGroupChildren();
    this.addAttr({ title: Lang.BASEATTR, attr: AttrUtil.getAttrArr(attrs) });
    this.addLine();
    // Not every badge gains attributes by level; one without LvAttr goes straight on to its stars.
    if (LvAttr) this.addScrollGroup(new BadgeLvAttrCom(info, mode));
    this.addScrollGroup(new BadgeStarAttrCom(info, mode));
    if (SuitNo) {
      this.addLine();
      // These two come from the caller's third and fourth arguments, which parseParam passes on in
      // their places; after a step with the arrows they are undefined.
      this.addScrollGroup(new BadgeSuitCom(SuitNo, mode, params[2] as number | undefined, params[3] as number | undefined));
    }
    this.addLine();
    this.addDesc(Info, true);
    this.showMenu([menu_upgrade2, aside(menu_upstart2)]);
    this.setScore(score);
  }
}

/** Only one button is golden. */
const aside = (entry: TipMenuEntry): TipMenuEntry => ({ ...entry, skin: 'Com1Btn2SmallSkin' });
