/*
 * Fills the screen with a gained skin: its painting, its name and a sentence that types itself
 * into a bubble. open finds the skin's item and hands it to celebrate, which resets the state,
 * draws the parts and lets the bubble grow; speak then types the words and lets the player leave.
 * A tap on the button only asks the server for the hero's skins, and the reply in onFashionData
 * opens the hero window. heroNo and fashionNo are protected because the view for lent skins builds
 * on them.
 */
import { type Parts, type Touch, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroHelper } from '../HeroHelper';
import { FashionCtrl } from './FashionCtrl';
import { FashionHelper } from './FashionHelper';
import { FashionModel } from './FashionModel';
import { GetFashionActType, type SkinReply } from './skinTypes';

export const FashionActivateViewSkin = {
  rect: { is: 'Plate', ...full, colour: 0x0d0a1c },
  imgRarityBg: { is: 'Scenery', bottom: -80 },
  grpMidDB: { is: 'HeroPainting', midX: 0, bottom: 500, touchable: false, childrenTouchable: false },
  grpEff: { is: 'Group', left: 0, top: 0, touchable: false, childrenTouchable: false },
  labGot: { is: 'Label', ...onPicture.title, size: 52, midX: 0, top: 90, text: '获得新时装' },
  grpName: {
    is: 'Group', midX: 0, bottom: 400, width: 460, height: 60, parts: {
      imgTitleBg: { is: 'Picture', ...full }, txtName: { is: 'Label', ...onPicture.title, midX: 0, midY: 0 },
      imgLimit: { is: 'Badge', right: 0, top: -18, colour: 'red', text: '限定' },
    },
  },
  grpTalk: {
    is: 'Group', midX: 0, bottom: 250, width: 600, height: 120, anchorX: 300, anchorY: 60, parts: {
      imgTalk: { is: 'Picture', ...full, source: 'kit/tip' },
      lblGachaWord: { is: 'Label', ...onInk.heading, left: 36, right: 36, midY: 0, alignX: 'middle' },
    },
  },
  btnJump: { is: 'GoldButton', midX: 0, bottom: 130, label: '前往穿戴' },
  gpTime: {
    is: 'Group', midX: 0, bottom: 470, visible: false, row: { gap: 8, alignY: 'middle' }, parts: {
      imgTime: { is: 'Picture', width: 34, height: 34, source: 'icon/funcicons/time.png' },
      lblValid: { is: 'Label', ...onPicture.heading },
    },
  },
  comClose: { is: 'ComClickBlankCloseView', midX: 0, bottom: 70 },
} satisfies Parts;

const CALL = 0;
/**
 * Milliseconds from one character to the next.
 */
const TYPING = 50;
/**
 * Milliseconds that the bubble takes to grow; taps outside the button do nothing for that long.
 */
const BUBBLE = 300;

/**
 * The kind is looked up only for goods of type item, so the ItemNo of other goods is not mistaken
 * for a row of ItemData.
 */
const isSkin = ({ PropType, ItemNo }: PropItemInfo) => PropType === 'item' && Conf.ItemData[ItemNo]?.Kind === ItemKind.FASHION;

/** Celebrates a skin that the player has just got, and leads to the hero who can wear it. */
export class FashionActivateView extends BaseEuiView<typeof FashionActivateViewSkin> {
  static override skin: object = FashionActivateViewSkin;

  protected heroNo = 0;
  protected fashionNo = 0;
  /** The player's hero whom the button leads to. */
  private bagHeroInfo: HeroItemInfo | undefined;
  /**
   * False from celebrate until speak, so that a stray tap does not close the view before the skin
   * has been seen.
   */
  private _canClose = false;
  /**
   * Tells close that the view ends by the jump and not by a plain tap.
   */
  private isTouchJump = false;

  override initUI(): void {
    super.initUI();
    // One listener on the whole view serves both the button and the blank space; onTouchTap tells
    // them apart.
    this.addTouchEvent(this, this.onTouchTap);
    this.observe(FashionModel.ins().postFashionData, this.onFashionData);
  }

  /** With what was gained, or with the item itself. */
  override open(gained: readonly PropItemInfo[] | number): void {
    super.open();
    // Only the first skin among the goods is celebrated. Goods without one give undefined, and the
    // view closes again.
    const itemNo = typeof gained === 'number' ? gained : gained.find(isSkin)?.ItemNo;
    if (itemNo) this.celebrate(itemNo);
    else this.closeSelf();
  }

  override close(): void {
    super.close();
    const { grpTalk, grpEff } = this.ui;
    // Stops the typing, which would otherwise go on writing into a closed view.
    TimerMgr.ins().removeAll(this);
    Tween.stop(grpTalk);
    grpEff.clear();
    // After a plain close the hero's skins are fetched again, if the player has the hero. The jump
    // has just received them, so it skips this.
    if (!this.isTouchJump && this.bagHeroInfo) FashionCtrl.ins().getFashionInfo(this.heroNo);
  }

  private celebrate(itemNo: number): void {
    const { heroNo = 0, fashionNo = 0 } = FashionHelper.skinOf(itemNo) ?? {};
    const { imgRarityBg, grpEff, grpMidDB, txtName, imgTitleBg, imgLimit, grpTalk, lblGachaWord } = this.ui;
    const row = Conf.FashionData[heroNo]?.[fashionNo];
    // The view may be opened again while it still shows an earlier skin, so everything is reset
    // here and the old typing and bubble are stopped below before the new ones start.
    Object.assign(this, { heroNo, fashionNo, _canClose: false, isTouchJump: false, bagHeroInfo: FashionHelper.getOwnHero(heroNo) });
    TimerMgr.ins().removeAll(this);
    imgRarityBg.source = HeroHelper.getHeroBg(heroNo, fashionNo);
    playOnce(grpEff, { dbName: 'jihuo', x: 313, y: 120 });
    grpMidDB.show(heroNo, fashionNo);
    txtName.runs = TextFlow(FashionHelper.getName(heroNo, fashionNo));
    if (row?.NameTextColor) txtName.colour = row.NameTextColor;
    // Without a NameBg in the table the name is built from the numbers: hero 1002 with skin 2
    // gives img_fashion_actpushtitlebg_1002_2_png.
    imgTitleBg.source = row?.NameBg ? `${row.NameBg}_png` : `img_fashion_actpushtitlebg_${heroNo}_${fashionNo}_png`;
    imgLimit.visible = row?.IsLimit === 1;
    lblGachaWord.text = '';
    Tween.stop(grpTalk);
    // speak waits for the end of the growth, so no letters appear in a bubble that is still small.
    Tween.of(grpTalk).set({ scale: 0 }).to({ scale: 1 }, BUBBLE, 'backOut').call(() => this.speak(row?.GachaWord ?? ''));
  }

  /** One character after the other. From the first one on the player may leave. */
  private speak(word: string) {
    // Spreading splits the word by code points, so a character made of two UTF-16 units is not cut
    // in half.
    const { lblGachaWord } = this.ui, letters = [...word];
    SoundMgr.ins().playCViewSound(CALL, this.heroNo, 0, this, true);
    let said = 0;
    const type = () => (lblGachaWord.text = letters.slice(0, ++said).join(''));
    // The first character comes at once, which leaves length - 1 for the timer: 15 characters need
    // 14 ticks. An empty word types nothing but still lets the player leave.
    type();
    this._canClose = true;
    if (letters.length > 1) TimerMgr.ins().doTimer(TYPING, letters.length - 1, type, this);
  }

  private onTouchTap({ hit }: Touch) {
    if (this.ui.btnJump.holds(hit)) this.askSkins();
    else if (this._canClose) this.closeSelf();
  }

  /**
   * Without the hero there is nobody to wear the skin, so a hint appears and the view stays open.
   */
  private askSkins() {
    if (this.bagHeroInfo) FashionCtrl.ins().getFashionInfoNew(this.heroNo, GetFashionActType.Activate);
    else Toast.popTip(Lang.HERO_CAN_NOT_CHANGE);
  }

  protected onFashionData({ $arg, hero_no }: SkinReply): void {
    // The same signal carries replies to other windows, and only the answer to the tap on the
    // button may jump.
    if ($arg !== GetFashionActType.Activate || hero_no !== this.heroNo) return;
    // Has to be set before closeSelf, because close reads it.
    this.isTouchJump = true;
    // Hero windows that are already open are closed first, so that HeroFrameView opens afresh with
    // this hero and skin.
    for (const window of ['HeroFrameView', 'HeroIllustrationHeroMainView', 'HeroIllustrationHeroMainView2'] as const) Vclose(window);
    Vopen('HeroFrameView', 0, undefined, undefined, this.bagHeroInfo, true, this.fashionNo);
    Vclose('ThemeActivityView');
    this.closeSelf();
  }
}
