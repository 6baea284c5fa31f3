/*
 * Shows pictures covered by nine papers, one paper for each task, with chests for the number
 * uncovered. choose() draws what is known and asks for the fields of an open picture; their
 * arrival runs showFields(). Uncovering goes through Drawing: uncover() notes the task in the
 * model's nowTaId and sends the request, tear() plays the paper's effect, and reveal() clears
 * nowTaId and redraws when the drawing is no longer busy. Until then the taken field stays
 * covered.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onPaper } from '../../ui/kit/look';
import { GoalState } from '../theme/GoalState';
import { ThemeActBase } from '../theme/ThemeActBase';
import type { ListRow } from '../theme/ThemeListRow';
import { backdrop } from './backdrop';
import type { Field } from './PictureField';
import { readyFirst } from './readyFirst';

/**
 * Three columns of 212 make the square of 636 for the picture, and tear() finds its place with the
 * same two numbers.
 */
const COLUMNS = 3;
const FIELD = 212;
const SIZE = COLUMNS * FIELD;
const [CARD, CLOSED] = [160, 56];
/** One that is not hung up yet. */
const closed = Array.from({ length: COLUMNS ** 2 }, (): Field => ({ isCovered: true, isReady: false, progress: '', tap() {} }));
/**
 * Picture numbers start at 1, so picture 1 is found at index 0.
 */
const sources = ['newyear_picture_1_png', 'newyear_picture_2_png', 'newyear_picture_3_png'];

const skin = {
  self: { is: 'Self', ...full },
  imgBg: backdrop('ui2/bg/newyear_wall.jpg'),
  grpTime: drawTime,
  btnTasks: { is: 'InkButton', right: 14, top: 12, width: 150, height: 52, label: '目 标' },
  grpWall: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: 980, parts: {
      tabPictures: { is: 'InkTabs', midX: 0, top: 0 },
      grpPicture: {
        is: 'Group', midX: 0, top: 110, width: SIZE, height: SIZE, parts: {
          imgPicture: { is: 'Picture', ...full },
          list: { is: 'List', rowClass: 'PictureField', grid: { columns: COLUMNS, gap: 0, gapY: 0 } },
          grpTear: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
        },
      },
      grpSteps: {
        is: 'Card', left: 14, right: 14, bottom: 10, height: CARD, parts: {
          labCount: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 12 }, chests: { is: 'ChestBar', left: 26, right: 26, top: 36 },
        },
      },
    },
  },
} satisfies Parts;

/** Pictures under red paper: each deed uncovers a part of them. */
export class NewYearPictureView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * 0 means none chosen yet; refresh() then picks one, and later refreshes keep the player's
   * choice.
   */
  private picture = 0;
  private draw!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { ui: { tabPictures, btnTasks }, _model } = this;
    // The model outlives this view: a number left from an earlier visit would keep a taken field
    // covered.
    _model.nowTaId = 0;
    // Busy with false means the drawing is over, and only that calls reveal().
    this.draw = new Drawing(this, { question: 1643, buttons: [], onBusy: (isBusy) => isBusy || this.reveal() });
    // Tabs count from 0, pictures from 1.
    this.addEUIEvent(tabPictures, 'selected', ({ data }: { data: number }) => this.choose(data + 1));
    this.addTouchEvent(btnTasks, this.showGoals);
    this.observe(_model.postPlayGetEff, this.tear);
    // Something may have been done in a window that was opened from here.
    this.addEUIEvent(Vmgr, 'close', this.onRefreshToViewClose);
    this.refreshOn(this.refresh, _model.postNyPictureInfo);
    this.refreshOn(this.showFields, _model.postNyPictureUi);
    this.refreshOn(this.sentViewUiMsg, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
  }

  private get info(): themeactivity.NewYearPicture | undefined {
    return this._model.nyPictureInfo?.pinfo?.find(({ picture_no }) => picture_no === this.picture);
  }

  /**
   * The model holds the fields of one picture at a time. After a change of tab they may still
   * belong to the one before, and then count as not there, so they are not drawn over the wrong
   * picture.
   */
  private get grid() {
    const { nyPictureUi } = this._model;
    return nyPictureUi?.picture_no === this.picture ? nyPictureUi : undefined;
  }

  /** At first the picture is shown on which something waits, else the last one that hangs there. */
  private refresh() {
    const { pinfo = [] } = this._model.nyPictureInfo ?? {};
    if (!pinfo.length) return;
    this.updateTime();
    // Names follow the place in the list, while choose() selects a tab by picture number; the two
    // agree as long as the list runs from picture 1 upwards.
    this.ui.tabPictures.rows.replaceAll(pinfo.map(({ is_red }, i) => ({ title: Lang.NYPICTURE_NAMES[i] ?? '', isShowRed: is_red })));
    // With pictures 1 and 2 open and nothing waiting, 2 is shown; if something waits on 1, it is
    // 1. With none open it is the first.
    const first = pinfo.find(({ is_red }) => is_red) ?? pinfo.findLast(({ is_open }) => is_open) ?? pinfo[0]!;
    this.choose(this.picture || first.picture_no);
  }

  private choose(picture: number) {
    this.picture = picture;
    this.ui.tabPictures.selectedIndex = picture - 1;
    this.ui.imgPicture.source = sources[picture - 1] ?? null;
    // Drawn before the request, so the papers are there at once and the fields fill in when the
    // answer comes.
    this.showFields();
    if (this.info?.is_open) this._ctrl.sendNyPictureGridUi(this.themeId, this.tab_no, picture);
  }

  /**
   * Knows three states: a picture not open yet shows its day on a low card, an open one without
   * its fields shows blank papers, and one with fields shows tasks, count and chests.
   */
  private showFields() {
    const { ui: { list, grpSteps, labCount, chests, btnTasks }, info, grid, _model, _ctrl, themeId, tab_no } = this;
    if (!info) return;
    btnTasks.visible = chests.visible = info.is_open;
    grpSteps.height = info.is_open ? CARD : CLOSED;
    if (!info.is_open) {
      labCount.text = StringUtils.format(Lang.NYPICTURE_DAY, info.open_day);
      return list.rows.replaceAll(closed);
    }
    // The blank papers do nothing on a tap, so no task can be asked for before its number is
    // known.
    if (!grid) return list.rows.replaceAll(closed);
    const { tinfo = [], sinfo = [], pro_value } = grid;
    list.rows.replaceAll(tinfo.map(({ taskId, get_type, progress, need }): Field => {
      const isReady = get_type === GoalState.READY;
      return {
        // Its paper tears once the player has seen what it brings.
        isCovered: get_type !== GoalState.TAKEN || taskId === _model.nowTaId, isReady, progress: `${progress}/${need}`,
        // A field that is not ready leads to the list of goals instead.
        tap: () => (isReady ? this.uncover(taskId) : this.showGoals()),
      };
    }));
    labCount.text = StringUtils.format(Lang.NYPICTURE_OPEN, pro_value, tinfo.length);
    const steps = sinfo.map(({ pro_value: at, reward_no: rewId, get_type }) => ({ at, rewId, isTaken: get_type === GoalState.TAKEN }));
    // The request names the step by the count it stands at, not by its place in the row.
    chests.show(pro_value, steps, ({ at }) => _ctrl.sendNyPictureProgressGetReward(themeId, tab_no, at, this.picture));
  }

  private showGoals() {
    // Hands over a function, not the rows, so that each call builds them from the fields of that
    // moment.
    Vopen('NyPictureTaskView', () => this.goals());
  }

  private goals(): ListRow[] {
    const rows = readyFirst(this.grid?.tinfo ?? []);
    return rows.map(({ taskId, title, progress, need, get_type, jump, rinfo }) => {
      // A ready goal does not jump even if it has a target: its button uncovers the field. A goal
      // in progress with a target leads there.
      const isReached = get_type === GoalState.READY, isTaken = get_type === GoalState.TAKEN, canGo = !!jump && !isReached;
      return {
        text: title, progress: `${progress}/${need}`, rewards: RewardHelp.allRewardInfo(rinfo), isReached, isTaken, canGo, over: Lang.NYPICTURE_DONE,
        button: canGo ? Lang.GOGET : Lang.NYPICTURE_UNCOVER,
        tap: () => (canGo ? void Vmgr.jump2ViewById(jump) : this.uncover(taskId)),
      };
    });
  }

  private uncover(taskId: number) {
    const { _model, _ctrl, themeId, tab_no, picture } = this;
    this.draw.ask(() => {
      // Set before sending, because the answer marks the task as taken and the redraw must already
      // know to keep its paper on. It happens inside ask(), so a drawing that does not go ahead
      // leaves no number behind.
      _model.nowTaId = taskId;
      _ctrl.sendNyPictureRewardGet(themeId, tab_no, picture, taskId);
    });
  }

  private tear(taskId: number) {
    // Comes before the check, so the drawing also ends when no task is named.
    this.draw.end();
    if (!taskId) return;
    // Task numbers run from 1 along the rows. Task 6 has place 5, so column 2 and row 1: x = 2.5 *
    // 212 = 530 and y = 1.5 * 212 = 318, the middle of its field.
    const place = taskId - 1, x = ((place % COLUMNS) + 0.5) * FIELD, y = (Math.floor(place / COLUMNS) + 0.5) * FIELD;
    playOnce(this.ui.grpTear, { dbName: 'newyear_uncover', x, y, scale: FIELD / 200 });
  }

  private reveal() {
    // A drawing that ended without a request has left no paper to take off, so nothing is redrawn.
    if (!this._model.nowTaId) return;
    // Cleared first, since showFields() covers a taken field as long as its number is held here.
    this._model.nowTaId = 0;
    this.showFields();
  }
}
