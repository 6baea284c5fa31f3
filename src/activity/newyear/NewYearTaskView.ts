/*
 * Shows the tasks of a day as a list, a chest bar above it, and a beast that walks off as points
 * come in. The refresh reads nydTask_ui from the model and rebuilds the bar, the rows and the
 * beast's place from it. Taps on chests and rows change nothing here: they send a request or jump
 * elsewhere, and the new state is drawn when the model posts again. A tap on the beast plays a
 * short scene on the inner picture, so that the walk of the outer group is left undisturbed.
 */
import { type Parts, random, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { onPicture } from '../../ui/kit/look';
import { eventPage } from '../theme/eventPage';
import { GoalState } from '../theme/GoalState';
import { ThemeActBase } from '../theme/ThemeActBase';
import type { ListRow } from '../theme/ThemeListRow';
import { readyFirst } from './readyFirst';

/** It stands before the village, and has left when all steps are reached. */
const [NEAR, FAR] = [372, 590] as const;
/**
 * Feet of the beast and height of the crackers are both reckoned from this, so they move together
 * when it is changed.
 */
const GROUND = 104;
/**
 * Milliseconds of the last leg of the jump, in which the picture slides back to x 0.
 */
const STEPS_BACK = 800;

const skin = {
  ...eventPage({
    chests: { is: 'ChestBar', left: 30, right: 30, top: 14 },
    scroll: { is: 'ListBox', left: 20, right: 20, top: 136, bottom: 16, parts: {
      list: { is: 'List', rowClass: 'ThemeListRow', column: { gap: 12 } },
    } },
  }),
  grpBeast: {
    is: 'Group', x: NEAR, y: GROUND, width: 150, height: 138, childrenTouchable: false, parts: {
      imgBeast: { is: 'Picture', width: 150, height: 138, source: 'newyear_beast_png' },
      labSays: { is: 'Label', ...onPicture.strong, midX: 0, top: -36, visible: false },
    },
  },
  grpBang: { is: 'Group', touchable: false, childrenTouchable: false },
} satisfies Parts;

/** Tasks of each day. Their points drive the beast of the old year out of the village, step by step. */
export class NewYearTaskView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    const { _model } = this;
    this.setActTitleImg();
    this.addTouchEvent(this.ui.grpBeast, this.scare);
    // Something may have been done in a window that was opened from here.
    this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose);
    this.refreshOn(this.refresh, _model.postNewYearTaskUi);
    this.refreshOn(this.sentViewUiMsg, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  override onRemoved(): void {
    super.onRemoved();
    // The walk runs on the group and the jump on the picture in it, so both have to be stopped.
    Tween.stop(this.ui.grpBeast);
    Tween.stop(this.ui.imgBeast);
  }

  private refresh() {
    const { nydTask_ui: info } = this._model, { actImg, chests, list, grpBeast } = this.ui, { _ctrl, themeId, tab_no } = this;
    if (!info) return;
    // The last step sets the full distance. Without steps it counts as 1, which avoids a division
    // by zero. With a last step of 200 and 50 points, way is 0.25; more points than 200 still give
    // 1.
    const { act_value, tinfo = [], ainfo = [] } = info, last = ainfo.at(-1)?.act_value ?? 1, way = Math.min(1, act_value / last);
    this.updateTime();
    actImg.text = way < 1 ? Lang.NYBEAST_NEAR : Lang.NYBEAST_GONE;
    grpBeast.visible = way < 1;
    // A way of 0.25 gives 372 + 218 * 0.25 = 426.5.
    const x = NEAR + (FAR - NEAR) * way;
    // A refresh that brings no new points starts no walk.
    if (x !== grpBeast.x) Tween.of(grpBeast).to({ x }, 700, 'sineInOut');
    const steps = ainfo.map(({ act_value: at, reward_no: rewId, get_type }) => ({ at, rewId, isTaken: get_type === GoalState.TAKEN }));
    chests.show(act_value, steps, ({ at }) => _ctrl.sendNydProAct(themeId, tab_no, at));
    this.fillList(list, readyFirst(tinfo).map(({ taskId, title, progress, need, get_type, jump, rinfo, act_value: points }): ListRow => {
      // A reached task is claimed even if it has a jump target.
      const isReached = get_type === GoalState.READY, canGo = !!jump && !isReached;
      return {
        text: `${title}　|C=0x8f4c00&T=爆竹+${points}|`, progress: `${progress}/${need}`, rewards: RewardHelp.allRewardInfo(rinfo),
        isReached, isTaken: get_type === GoalState.TAKEN, canGo, button: canGo ? Lang.GOGET : Lang.NYBEAST_LIGHT,
        tap: () => (canGo ? void Vmgr.jump2ViewById(jump) : _ctrl.sendNydTaskGet(themeId, tab_no, taskId)),
      };
    }));
  }

  /** Crackers go off, and it jumps. */
  private scare() {
    const { grpBeast, grpBang, imgBeast, labSays } = this.ui;
    // Taps during the jump are dropped until the slide back has ended, 1320 ms in all, so hops
    // never pile up and the next one starts from 0, 0.
    if (Tween.moves(imgBeast)) return;
    playOnce(grpBang, { dbName: 'newyear_crackers', x: grpBeast.x + 60, y: GROUND + 108, scale: 0.7 });
    labSays.text = random.pick(Lang.NYBEAST_SAYS) ?? '';
    labSays.visible = true;
    // Two hops, the second lower. The offsets count from the group, so the jump fits wherever the
    // beast stands.
    Tween.of(imgBeast).to({ x: 18, y: -34 }, 150, 'sineOut').to({ x: 26, y: 0 }, 150, 'sineIn').to({ y: -14 }, 110).to({ y: 0 }, 110)
      .to({ x: 0 }, STEPS_BACK).call(() => (labSays.visible = false));
  }
}
