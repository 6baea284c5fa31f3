/*
 * Presents one hero on the whole screen and announces when that is over. Opening fills in the
 * texts and hides the moving parts; three frames later play brings the painting, then tell fades
 * in the words and starts the voice, and only then does a tap close the window. Closing dispatches
 * SHOW_CARD_END, by which the reveal of a draw goes on to its next card. Since stopAll runs before
 * each filling and on closing, one window can serve several heroes in turn.
 */
import { type Touch, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { Vopen } from '../../framework/view/ViewMgr';
import { Pose } from '../../records/Pose';
import { TakeCardInfo } from '../../records/TakeCardInfo';
import { ShakeScreen } from '../../framework/util/ShakeScreen';
import { HeroCardSkin } from './HeroCardSkin';
import { lightOf } from './TavernConst';
import { TavernModel } from './TavernModel';

const FRAME = 1000 / 60;
const RARITY = { x: 167, y: 202 } as const;
const VOICE = 0;
/** Heroes who can be shared, and what that is called. */
const SHARED = 5;
const HERO = 'Hero';

/** Presents a hero on the whole screen. A tap goes on, once all of it has been seen. */
export class HeroCardView extends BaseEuiView<typeof HeroCardSkin> {
  static override skin = HeroCardSkin;
  isNewHero = false;
  isShowRarityDb = false;
  _canClose = false;
  override resources = ['bg_zhanhuan_beijing5_jpg'];
  private info = new TakeCardInfo();
  /**
   * The small figure in the corner. It stays null where initUI has taken its group away.
   */
  private model: BaseUIEntity | null = null;

  /** `trialInfo` is what a trial of heroes says of him. */
  static showViewByHeroNo(heroNo: number, trialInfo?: unknown): void {
    Vopen('HeroCardView', TakeCardInfo.createCardInfo(heroNo, trialInfo));
  }

  override initUI(): void {
    super.initUI();
    const { lblClose, btnShowSkill, grp_eff, imgEffBg } = this.ui;
    lblClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.addTouchEvent(this, this.tapped);
    this.addTouchEvent(btnShowSkill, () => Vopen('HeroIllustrationHeroMainView', this.info.HeroNo, false, false));
    // A removed grp_eff has no parent any more, and by that fill knows not to create the small
    // figure.
    if (AppVars.isMiniGame || AppVars.isH5SDK) for (const part of [grp_eff, imgEffBg]) part.removeSelf();
    if (feature('ShareConnectModel')) this.observe('ShareConnectModel.postGetShareConBack', this.showShare);
  }

  override open(info: TakeCardInfo, isNew = false): void {
    super.open();
    const row = Conf.HeroData[info.HeroNo];
    // Closing also announces the end, so a reveal that waits for this hero goes on even if he has
    // no row.
    if (!row) return this.closeSelf();
    this.info = info;
    this.isNewHero = isNew || info.IsNewHero;
    this.isShowRarityDb = !!row.IsShowRarity;
    this._canClose = false;
    if (AppVars.isMiniGame && !AppVars.isMiniGmAudit) call('ShareConnectCtrl.sendGetShareConInfo', HERO);
    this.fill();
    // The timer belongs to this window, so stopAll can still cancel the entry if the window closes
    // within these frames.
    TimerMgr.ins().setDelayFrame(3, this.play, this, []);
  }

  override close(): void {
    super.close();
    this.stopAll();
    // Comes after stopAll, because a listener may start the next card at once and nothing of this
    // hero should still be running.
    TavernModel.ins().dispatch('SHOW_CARD_END');
  }

  private fill() {
    const { ui, info } = this, { HeroNo, FashionNo, Name, trialInfo } = info, row = Conf.HeroData[HeroNo]!;
    this.stopAll();
    // Where the entry begins: invisible and at twice the size. Without this a second hero would
    // start from the final state of the first.
    Object.assign(ui.grpPaint, { scale: 2, alpha: 0 });
    ui.grpOther.alpha = 0;
    ui.air.camp = row.Camp;
    ui.lblName.text = Name;
    ui.lblLocation.text = row.GachaFunction ?? '';
    ui.lblInfo.text = row.Info;
    // Careers count from 1 and the array from 0, so career 2 takes the entry at index 1. An
    // unknown career leaves the text empty.
    ui.lblCareer.text = [Lang.HERO_CAREER1, Lang.HERO_CAREER2, Lang.HERO_CAREER3, Lang.HERO_CAREER4][row.Career - 1] ?? '';
    ui.imgCamp.source = `com_camp_${row.Camp}_png`;
    // img_zhaohuan_zhiye_{1..4}_png
    ui.imgCareer.source = `img_zhaohuan_zhiye_${row.Career}_png`;
    // Both are set to the rarity, so a hero of rarity 4 has 4 stars of 4.
    ui.stars.value = ui.stars.max = row.Rarity;
    ui.imgNewHero.visible = this.isNewHero;
    ui.imgCore.visible = !!row.Core;
    ui.trialInfoCom.visible = !!trialInfo;
    ui.grpPaint.show(HeroNo, FashionNo, Pose.CARD);
    const { grp_eff: small } = ui;
    if (small.parent) this.model = createDB(row.Qmod, small.width / 2, small.height - 30, small, 0.65, 0.65);
  }

  /** He comes, then what only the best are called, then the words about him. */
  private play() {
    const { grpPaint, grpLight, grpDB } = this.ui, { tone } = lightOf(this.info.Rare), x = this.width / 2, y = this.height / 2 - 120;
    createDB({ dbName: 'zhanshibeijing' }, x, this.height / 2, grpLight);
    if (tone === 'jin') playOnce(grpLight, { dbName: 'beiguang', x, y });
    // The tone jin gets this effect and the one above, lan gets neither, and any other tone gets
    // only the variant ending in zi.
    if (tone !== 'lan') playOnce(grpDB, { dbName: tone === 'jin' ? 'renwulizi' : 'renwulizi_zi', x, y });
    // He shrinks a little too far, to 0.9, and springs back to 1. Each half takes 8 frames, about
    // 133 ms, and the words wait for both.
    Tween.of(grpPaint).to({ alpha: 1, scale: 0.9 }, 8 * FRAME, 'sineIn').to({ scale: 1 }, 8 * FRAME, 'sineOut').call(() => this.tell());
  }

  private tell() {
    if (this.isShowRarityDb) {
      const mark = createDB({ dbName: 'xiyoudu', aniName: 'effect', loopTime: 1 }, RARITY.x, RARITY.y, this.ui.grpDB);
      // The effect plays once and then passes over to its loop. The check of the name keeps the
      // loop from being started again at each of its own ends.
      mark.onLoop((name) => name === 'effect' && mark.play('loop'));
      mark.onFrame((name) => name === 'shake' && new ShakeScreen().setShakeType(1, [this]));
    }
    // A wait of 8 frames and a fade of 10 make 300 ms, and only at the end of them may a tap close
    // the window.
    Tween.of(this.ui.grpOther).wait(8 * FRAME).to({ alpha: 1 }, 10 * FRAME).call(() => {
      SoundMgr.ins().playCViewSound(VOICE, this.info.HeroNo, this.info.FashionNo, this);
      this._canClose = true;
    });
  }

  private tapped({ hit }: Touch) {
    const { btnShowSkill, btnShare } = this.ui;
    // Taps on the two buttons arrive here as well, so without these checks a look at his skills
    // would also close the presentation.
    if (this._canClose && !btnShowSkill.holds(hit) && !btnShare.holds(hit)) this.closeSelf();
  }

  private showShare() {
    const state = feature('ShareConnectModel')?.ShareConnect?.[HERO];
    // A missing module, state or hero row gives false here, so the button is hidden and nothing
    // throws.
    const isOn = Conf.HeroData[this.info.HeroNo]?.ShareType === SHARED && !!state?.share_type && state.act_state === 1;
    this.ui.btnShare.visible = isOn;
  }

  private stopAll() {
    const { grpPaint, grpOther, grpLight, grpDB } = this.ui;
    for (const part of [this, grpPaint, grpOther]) Tween.stop(part);
    // A tween on the window that is cut short could leave it shifted, so it goes back to its
    // place.
    this.offsetX = this.offsetY = 0;
    TimerMgr.ins().removeAll(this);
    // It takes the first child until none is left, which relies on release removing the entity
    // from its group. Nothing but such entities may be put into these two groups.
    for (const group of [grpLight, grpDB]) while (group.count) (group.at(0) as BaseUIEntity).release();
    this.model?.release();
  }
}
