/*
 * Shows one star of a guardian as a row with a button, and starts the battle for it. Ordinary
 * stars and the trial share this row: `isTrial` decides which parts are seen, which fight type is
 * opened and whether the button can be locked. `fight` leaves the choice in RelicModel before it
 * opens the battle, because the caption over the line-up reads it from there.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { Span } from '../../../framework/util/timeStyles';
import { utilHooks } from '../../../framework/util/utilHooks';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vclose } from '../../../framework/view/ViewMgr';
import { BlueButton } from '../../../ui/kit/BlueButton';
import { GoldButton } from '../../../ui/kit/GoldButton';
import { Toast } from '../../../ui/toast/Toast';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { RelicGuardInfoItemSkin } from './RelicGuardInfoSkin';

/** A guardian at one of his stars. */
export interface GuardStar {
  readonly Uid: number;
  readonly Rank: number;
  readonly Star: number;
  /** The player's own place, 0 for none. */
  readonly SfRank: number;
  /** The highest star that he has won here, 0 for none. */
  readonly MaxStar: number;
  /** When the trial may be fought again. */
  readonly Time: number;
}

const CHALLENGE = 53;
const TRIAL = 54;

/** The battle at a star: the last one is the trial, for his place. */
export class RelicGuardInfoItemView extends BaseItemRender<GuardStar, typeof RelicGuardInfoItemSkin> {
  static override skin: object = RelicGuardInfoItemSkin;

  private get isTrial(): boolean {
    return this.data.Star === RelicHelp.getTrainStar();
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnFight, this.fight);
  }

  protected override dataChanged(): void {
    const { stars, imgBe, lblAttr, cg_img, btnFight } = this.ui, { isTrial, data: { Rank, Star, SfRank, MaxStar } } = this;
    // A smaller rank is a better place: a player at 5 has the guardian at 20 below him. Without a
    // place `SfRank` is 0, and nobody counts as below.
    const trial = RelicHelp.getTrainStar(), isBelow = SfRank > 0 && Rank > SfRank;
    stars.value = Star;
    stars.visible = !isTrial;
    imgBe.visible = isTrial;
    lblAttr.text = Conf.JetStarData[Star]?.Difficulty ?? '';
    // The mark stands on the highest star won, but not on the trial. With the trial at 6 and
    // `MaxStar` 6, min(6, 5) puts it on the fifth; with 0 no row has it.
    cg_img.visible = !isTrial && Star === Math.min(MaxStar, trial - 1);
    btnFight.skin = !isTrial && Star <= MaxStar ? BlueButton.skin : GoldButton.skin;
    btnFight.label = isTrial ? Lang.TRAIN : Lang.CHALLENGE;
    // The trial opens once the star before it is won, and stays shut for the player's own place
    // and for places below his.
    btnFight.enabled = !(isTrial && (Rank === SfRank || isBelow || MaxStar < trial - 1));
    this.coolDown();
  }

  /** While the trial rests the time stands in the place of its button. */
  private coolDown() {
    const { btnFight, lblTime } = this.ui, { isTrial, data: { Time } } = this, rests = isTrial && Time > utilHooks.serverTime();
    lblTime.visible = rests;
    btnFight.visible = !rests;
    // At the end of the countdown the row checks the server time again, so the button comes back
    // without new data.
    showTimeLeft(lblTime, rests ? Time : 0, { words: `${Lang.RELIC_GUARD_COOL}{0}`, style: Span.TWO_UNITS, done: () => this.coolDown() });
  }

  private fight() {
    const model = RelicModel.ins(), fights = FightCtrl.ins(), { isTrial, data: { Uid, Rank, Star, MaxStar } } = this;
    // The model's present rank is asked here, since `SfRank` dates from when the row was filled.
    if (model.rank === Rank) return Toast.popTip(Lang.CANT_CHALLENGE_SELF);
    Object.assign(model, { curRank: Rank, curStar: Star, curMaxStar: MaxStar });
    if ([CHALLENGE, TRIAL].some((type) => fights.returnFightView(type))) return;
    fights.openFight(isTrial ? TRIAL : CHALLENGE, Uid, Star);
    Vclose('RelicGuardInfoView');
  }
}
