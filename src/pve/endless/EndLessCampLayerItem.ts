/*
 * Shows one layer of the current camp as a row: closed, being fought or passed, with a red dot if
 * a reward waits. Its data is just the number of the layer; everything else is read from
 * `EndLessCampModel` and the tables on each refresh. A tap posts the chosen layer, and that post
 * makes the rows draw themselves again.
 */
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { colours } from '../../ui/kit/look';
import { EndLessCampHelp } from './EndLessCampHelp';
import { EndLessCampModel } from './EndLessCampModel';
import { EndLessCampLayerSkin } from './EndLessCampViewSkin';

/** By camp. */
const GROUNDS: Readonly<Record<number, string>> = {
  1: 'img_wjsl_liebiaodi3_png', 2: 'img_wjsl_liebiaodi2_png', 3: 'img_wjsl_liebiaodi4_png', 5: 'img_wjsl_liebiaodi5_png',
};

/** A layer of the camp that is being played. */
export class EndLessCampLayerItem extends BaseItemRender<number, typeof EndLessCampLayerSkin> {
  static override skin: object = EndLessCampLayerSkin;

  protected override addEvents(): void {
    const model = EndLessCampModel.ins();
    this.refreshOn(this.refreshUI, model.postSelectLevel, model.firstReward, RedPointModel.ins().postServerRPUpdate);
    // The layer that is chosen already is not posted again, which spares the views a refresh.
    this.addTouchEvent(this, () => this.data === model.selectLevel || model.postSelectLevel(this.data));
  }

  protected override dataChanged(): void {
    this.refreshUI();
  }

  private refreshUI() {
    const { data: layer, ui } = this, model = EndLessCampModel.ins(), { camp } = model.allInfo;
    // A row may be drawn before the info has come; layers count from 1, so 0 means none too.
    if (!layer || !camp) return;
    // A closed layer has no progress, and undefined never equals a number, so it cannot count as
    // passed.
    const progress = model.getlevelInfo(layer), waves = EndLessCampHelp.getMaxWave(camp, layer), isPassed = progress?.maxWave === waves;
    ui.imgCamp.source = GROUNDS[camp] ?? null;
    ui.grpFight.visible = !!progress && !isPassed;
    ui.imgPassed.visible = isPassed;
    for (const part of [ui.imgMask, ui.imgLock, ui.labOpenTip]) part.visible = !progress;
    ui.labOpenTip.text = StringUtils.format(Lang.CAMPENDLESS_LAYER_LOCKED_TIPS, layer - 1);
    // Marks the furthest layer reached, whereas `imgSelected` follows the player's choice.
    ui.imgSelect.visible = layer === model.lastLevel;
    ui.imgSelected.visible = layer === model.selectLevel;
    ui.labLayer.colour = progress ? colours.paper.strong : colours.ink.weak;
    ui.labNum.visible = !!progress;
    ui.labLayer.text = StringUtils.format(Lang.CRACK_PASSLAYER, layer);
    ui.labNum.text = StringUtils.format(Lang.CAMPENDLESS_LAYER_TITLE_WAVE, progress?.maxWave ?? 0, waves);
    ui.imgRed.visible = model.hasRewardCanGet(camp, layer);
    this.showHero(camp, layer);
  }

  private showHero(camp: number, layer: number) {
    // The pictures repeat: with 3 heroes, layers 1, 2, 3 and 4 take places 1, 2, 0 and 1. Without
    // heroes the remainder is NaN, which finds nothing, and the picture is emptied.
    const heroes = EndLessCampHelp.getAvatars(camp), hero = heroes[layer % heroes.length];
    this.ui.imgAvatar.source = hero ? PathUtil.getHeroCardImgPath(hero) : null;
  }
}
