/*
 * Celebrates a raise: it plays the hero's figure, lists his score and rank changes, and on closing
 * may lead on to a window with canon skills. The hero is looked up by id in HeroModel, which has
 * to hold his new rank already. His former rank is derived through rareBefore, and his former
 * score comes from the static oldScore, so that must be set before the raise is sent. The id is
 * kept because closeSelf looks him up once more.
 */
import type { hero } from '../../../build/types/messages';
import { type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { landInTurn } from '../../ui/kit/arriveNow';
import { darkVeil, onPicture } from '../../ui/kit/look';
import { MagicCanonModel } from '../ascension/canon/MagicCanonModel';
import { HeroModel } from '../HeroModel';
import { HeroUpRareHelper } from './HeroUpRareHelper';
import { rareSteps } from './rareSteps';

const skin = {
  backRect: darkVeil,
  imgRays: { is: 'Picture', midX: 0, midY: -230, width: 900, height: 900, anchorX: 450, anchorY: 450, source: 'kit/rays', touchable: false },
  grpHero: { is: 'Group', midX: 0, midY: -60 },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -500, childrenTouchable: false },
  grpName: {
    is: 'Group', midX: 0, midY: -6, anchorY: 30, childrenTouchable: false, column: { gap: 6, alignX: 'middle' }, parts: {
      labName: { is: 'Label', ...onPicture.title },
      imgStars: { is: 'Picture', width: 180, height: 41 },
      labText: { is: 'Label', ...onPicture.body, width: 600, alignX: 'middle' },
    },
  },
  card: {
    is: 'Paper', midX: 0, midY: 260, width: 620, touchable: false, parts: {
      steps: { is: 'List', rowClass: 'HeroUpRareSkillItem', left: 20, right: 20, top: 20, reuse: false, column: {} },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

/**
 * SIZE is the scale of the figure, TURN the duration of one full turn of the rays, and LINE the
 * height that the card allows for one row of changes.
 */
const SIZE = 2;
const TURN = 24000;
const LINE = 54;

/** A hero has reached another star rank: a moment of his own. */
export class HeroRareUpRareSuccessPopView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** His power before; who asks for the raise sets it. */
  static oldScore = 0;
  override titNameSource = 'img_shengjiechenggong_ysz_png';
  /**
   * Held so that the next showHero can release it and so that the loop callback can set it to
   * rest.
   */
  private figure: BaseUIEntity | null = null;
  private id = 0;

  /** `text` is styled and stands below his name. */
  override open(id: number, _reply: Partial<hero.S2c_UpRare>, _isNew = true, text = ''): void {
    super.open();
    // Stored before the check below, because closeSelf reads it even when the hero is not found.
    this.id = id;
    const one = HeroModel.ins().heroInfo[id];
    if (!one) return this.closeSelf();
    const { comRewardView, grpName, labName, imgStars, labText, card, steps, imgRays, imgTipsClose } = this.ui;
    const { HeroNo, FashionNo, Rare, Score, config } = one;
    this.hideBtnClose();
    imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.showRewardTitle();
    comRewardView.setBgVis(false);
    labName.text = config?.Name ?? '';
    imgStars.source = CommonUtils.getStarByRare(Rare);
    labText.runs = TextFlow(text);
    // An empty text leaves the layout as well, so that the column does not keep a line and a gap
    // for it.
    labText.inLayout = !!text;
    this.showHero(CommonUtils.getHeroModelByNo(HeroNo, FashionNo));
    const [from, to] = CommonUtils.transStep(HeroRareUpRareSuccessPopView.oldScore, Score, 2);
    // The score row comes first, then the differences between the rank before and the rank he has
    // now.
    const changes = [{ name: Lang.Score, from, to }, ...rareSteps(HeroNo, this.rareBefore(Rare), Rare)];
    steps.rows.replaceAll(changes);
    // The 40 is the margin of 20 above the list and as much below it. Three rows give 40 + 3 * 54
    // = 202.
    card.height = 40 + changes.length * LINE;
    landInTurn([grpName, card]);
    // The turn loops without end, so an earlier one on the same picture is stopped and the angle
    // set back to 0 before a new one starts.
    Tween.stop(imgRays);
    imgRays.rotation = 0;
    Tween.of(imgRays, { loop: true }).to({ rotation: 360 }, TURN);
  }

  /** Then comes what his canon can hold from this rank on. */
  override closeSelf(): void {
    super.closeSelf();
    // A hero who is not in the model gives an empty list, and then no further window opens.
    // Otherwise the rank before the raise is the point from which skills are counted.
    const one = HeroModel.ins().heroInfo[this.id], skills = one ? MagicCanonModel.ins().skillsSince(one, this.rareBefore(one.Rare)) : [];
    if (skills.length) Vopen('MagicCanonActSuccess', skills);
  }

  /**
   * Both the list of changes and the canon skills take the former rank from here, so a subclass
   * that overrides it changes the two together.
   */
  protected rareBefore(rare: number): number {
    return HeroUpRareHelper.getPreRare(rare);
  }

  /** He shows his best, then rests. */
  private showHero(dbName: string) {
    const { grpHero } = this.ui;
    // The former figure goes before the next is created in the same group; otherwise both would
    // stand there.
    this.figure?.release();
    // Receives the name of the animation that has come round. After bigskill it starts STAND; when
    // STAND itself comes round nothing is done, so it is not restarted at each loop.
    const rest = (done: string) => done !== STAND && this.figure?.play(STAND);
    this.figure = createDB({ dbName, aniName: 'bigskill', loopTime: 1, onLoop: rest }, 0, 0, grpHero, SIZE, SIZE);
    playOnce(grpHero, { dbName: 'yingxiongshengji', aniName: 'effect', y: -70, scale: 2.2 });
  }
}
