/*
 * Shows pieces of land that grow by labour, with chests for the progress made. A tap sends the
 * request through the drawing; the answer goes to work, which lets the tended bed grow on the
 * screen, then has the page redrawn and shows the rewards. Rewards wait in the model until they
 * are shown, so those of a visit that ended early come up at the next one.
 */
import type { labourtree } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk } from '../../ui/kit/look';
import { RewardModel } from '../../ui/reward/RewardModel';
import { ThemeActBase } from '../theme/ThemeActBase';
import { chestsOf, grpGoals, scenery } from './festivalSkin';

const WORK = 1851;
/**
 * The last stage of a land; reaching it also decides how the rewards are shown.
 */
const RIPE = 4;
/** How rewards are shown. */
const [IN_PASSING, IN_WINDOW] = [0, 1];

const skin = {
  self: { is: 'Self', ...full },
  imgBg: scenery('ui2/bg/festival_meadow.jpg'),
  grpLand: {
    is: 'Group', midX: 0, midY: -120, width: 680, height: 560, touchable: false, childrenTouchable: false, parts: {
      list: { is: 'List', ...full, rowClass: 'LandBed', grid: { columns: 3, gap: 25, gapY: 26 } },
      grpEffect: { is: 'Group', ...full },
    },
  },
  grpTime: drawTime,
  grpGoals,
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 132, parts: {
      labLeft: { is: 'Label', ...onInk.heading, left: 28, top: 28 },
      labRule: { is: 'Label', ...onInk.note, size: 20, left: 28, bottom: 28, text: '一块地照料四次，便会繁花盛开' },
      btnWork: { is: 'GoldButton', right: 24, midY: 0, width: 210, label: '劳 作', red: true },
    },
  },
} satisfies Parts;

/** Bare land that the player turns into a garden, a little more each day. */
export class LabourTreeView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private draw!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { btnWork } = this.ui, { _model, _ctrl } = this;
    this.draw = new Drawing(this, { question: WORK, buttons: [btnWork] });
    this.addTouchEvent(btnWork, () => this.draw.ask(() => _ctrl.sendLobor()));
    // The answer to a labour has its own handler, because it is played before the page is redrawn.
    this.observe(_model.postDoLaborTreeBack, this.work);
    this.refreshOn(this.refresh, _model.postlaborTreeUiBack, _model.postrefreshFloor);
    this.sentViewUiMsg();
    // He has left during the last labour.
    this.showRewards();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpEffect.clear();
  }

  private refresh() {
    const { laborTreeUiData: info } = this._model, { labLeft, labCount, chests, btnWork, list } = this.ui;
    if (!info) return;
    // Done means that no land is below RIPE: stages 4, 4 and 3 still leave work.
    const { linfo = [], times, progress_value, steps } = info, isDone = linfo.every(({ grown }) => grown >= RIPE);
    this.updateTime();
    list.rows.replaceAll(linfo);
    labLeft.text = isDone ? Lang.FESTIVAL_GARDEN_DONE : StringUtils.format(Lang.FESTIVAL_WORK_LEFT, times);
    labCount.text = StringUtils.format(Lang.FESTIVAL_WORKED, progress_value);
    chests.show(progress_value, chestsOf(steps), ({ at }) => this._ctrl.sendGetLaborProgreeReward(at));
    btnWork.enabled = btnWork.red = times > 0;
  }

  private work({ linfo: land }: labourtree.S2c_LabourTree_make) {
    // An answer without land has nothing to grow, so it ends at once and goes straight to the
    // redraw and the rewards.
    this.draw.show((end) => (land ? this.grow(land, end) : end()), () => {
      // One of the events that refresh listens to, so this redraws the whole page from the model.
      this._model.postrefreshFloor();
      this.showRewards(land?.grown);
    });
  }

  private grow(land: labourtree.Land, end: () => void) {
    // Lands count from 1 and rows from 0: land 5 is row 4.
    const { list, grpEffect } = this.ui, place = land.land_no - 1, bed = list.rowAt(place);
    // The drawing waits for end, so it must be called even when there is no row to play on.
    if (!bed) return end();
    const { x, y, width, height } = bed;
    // The effect stands in the middle of the bed, 60 above its lower edge: a bed of 210 by 166 at
    // 0, 0 gives 105, 106. The row gets its new data on the 'hit' cue, not before.
    playOnce(grpEffect, {
      dbName: 'festival_grow', x: x + width / 2, y: y + height - 60, cue: (name) => name === 'hit' && list.rows.put(land, place), done: end,
    });
  }

  /** Of a harvest in a window. */
  private showRewards(grown = RIPE) {
    const { dolaorReward } = this._model;
    if (!dolaorReward.length) return;
    // Emptied before they are shown, so that the next call doesn't show the same rewards again.
    this._model.dolaorReward = [];
    // Stage 4 gets the window and stage 2 only a passing note. Without a stage, as on opening, the
    // default RIPE picks the window.
    RewardModel.ins().showRewardInfo(dolaorReward, grown === RIPE ? IN_WINDOW : IN_PASSING);
  }
}
