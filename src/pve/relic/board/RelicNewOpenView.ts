/*
 * The gate to a new board, played in two stages. First the tower stands under an invitation to
 * tap, and the tap asks for the map. The first `postUiInfo` that finds `uiInfo` in the model leads
 * to `enter`, which writes the board's difficulty into the panel and then reveals it with the
 * start button. Starting closes the window, and `closeSelf` opens the tower view. The panel is
 * filled before it is shown, so the player never sees it empty.
 */
import { type Parts, Tween } from '../../../engine';
import type { JetHardDegree } from '../../../../build/types/tables';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { full, onInk, onPicture } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';

const TOWER = 'shengxuzhidian_kaichang2';
const LIGHT = 'shengxuzhidian_kaichang1';
const ABOVE = -70;
const INFO_HIGH = 675;
const SHOW_MS = 300;
const BUTTON_WAIT = 150;
/** Small numbers are written in full. */
const SHORT_FROM = 1;

const skin = {
  backRect: { is: 'Veil' },
  grpEff: { is: 'Group', midX: 0, midY: -120, width: 0, height: 0, touchable: false, childrenTouchable: false },
  imgClick: {
    is: 'Group', ...full, parts: {
      rectClick: { is: 'Plate', ...full, alpha: 0 },
      labClick: { is: 'Label', ...onPicture.title, midX: 0, midY: 330, text: '点击进入圣墟之巅', touchable: false },
    },
  },
  /** Opens downwards. */
  grpMask: {
    is: 'Group', midX: 0, midY: 0, width: 620, height: INFO_HIGH, touchable: false, parts: {
      grpInfo: {
        is: 'Ink', left: 0, right: 0, top: 0, height: INFO_HIGH, touchable: false, visible: false, parts: {
          imgHard: { is: 'Picture', midX: -40, top: 40, width: 156, height: 180 },
          labHard: { is: 'BitmapLabel', midX: 90, top: 96, scale: 2 },
          labDegree2: { is: 'Label', ...onInk.body, midX: 0, top: 256 },
          labDegree3: { is: 'Label', ...onInk.body, midX: 0, top: 304 },
          imgLine: { is: 'Picture', left: 40, right: 40, top: 368, height: 4, source: 'kit/line' },
          nextlb: { is: 'Label', ...onInk.strong, midX: 0, top: 398 },
          labPower: { is: 'Label', ...onInk.body, midX: 0, top: 444 },
          btnHard: { is: 'PaperButton', midX: 0, top: 498, width: 200, height: 60, label: '全部难度' },
        },
      },
    },
  },
  startBtn: { is: 'GoldButton', midX: 0, midY: 282, label: '开始探索', visible: false },
} satisfies Parts;

const power = ({ StartScore }: JetHardDegree) => CommonUtils.transNum(StartScore, SHORT_FROM);

/** The gate of a new board: how hard it is, and what it asks for. */
export class RelicNewOpenView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * `postUiInfo` can come again while the window is open; this keeps the reveal from playing
   * twice.
   */
  private hasEntered = false;

  override initUI(): void {
    super.initUI();
    const { grpEff, imgClick, startBtn, btnHard } = this.ui;
    // The tower plays its entrance once and then goes on in its loop.
    createDB([{ dbName: TOWER, aniName: 'in' }, { dbName: TOWER, aniName: 'loop', loopTime: 0 }], 0, ABOVE, grpEff);
    playOnce(grpEff, { dbName: LIGHT, aniName: 'in', y: ABOVE });
    // The tap only sends the request. The window changes when the answer arrives through
    // `postUiInfo`.
    this.addTouchEvent(imgClick, () => RelicCtrl.ins().sendMapInfo());
    this.addTouchEvent(startBtn, () => this.closeSelf());
    this.addTouchEvent(btnHard, () => Vopen('RelicTowerHardView'));
    this.observe(RelicModel.ins().postUiInfo, () => !this.hasEntered && this.enter());
  }

  /** The player goes on to the board. Whoever closes it for him does not. */
  override closeSelf(): void {
    // The tower view follows only if there is a board and `is_first` is no longer set. Closing the
    // window before `enter` has run on a first visit therefore leads nowhere.
    const { uiInfo } = RelicModel.ins();
    super.closeSelf();
    if (uiInfo && !uiInfo.is_first) Vopen('RelicTowerView');
  }

  private enter() {
    const { uiInfo } = RelicModel.ins(), { imgClick, backRect } = this.ui;
    // Leaves `hasEntered` unset, so a later event with data can still enter.
    if (!uiInfo) return;
    this.hasEntered = true;
    imgClick.visible = false;
    // The veil takes no touches during the reveal; `show` gives them back.
    backRect.touchable = false;
    // Clears the mark in the shared model, which is what lets `closeSelf` go on to the tower view.
    uiInfo.is_first = 0;
    this.showBoard(uiInfo.init_degree, uiInfo.hard_no);
    this.reveal();
    RoleCtrl.ins().provingRefreshTime2();
  }

  private showBoard(score: number, hardNo: number) {
    // The score picks the area, and the area picks both the picture and the font of the difficulty
    // number.
    const { nextlb, imgHard, labHard, labDegree2, labDegree3, labPower } = this.ui, area = RelicHelp.parseScore2Arena(score);
    const [first, last] = RelicHelp.getAreaDegreeLimitsByScore(score);
    // The row of the present difficulty must exist. The next one may be missing: then this is the
    // highest, and a fixed text takes the place of the requirement.
    const own = RelicHelp.getHardCnf(hardNo)!, next = RelicHelp.getHardCnf(hardNo + 1);
    nextlb.text = Lang.RELIC_TOWER_NEXT_LB;
    // relic_tower_hard{1..3}_png relicopen{1..3}_fnt
    imgHard.source = `relic_tower_hard${area}_png`;
    Object.assign(labHard, { font: `relicopen${area}_fnt`, text: `${own.SubHardNo}` });
    labDegree2.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_NEWOEPN_DEGREE2, power(own), own.RewardCoefficient));
    labDegree3.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_NEWOEPN_DEGREE3, first, last));
    if (!next) return void (labPower.text = Lang.RELIC_TOWER_NEWOEPN_LAST_DEGREE);
    const name = StringUtils.format(Lang.RELIC_TOWER_TXT_LEVEL, next.Showlevel, next.SubHardNo);
    // Green from the exact start score on: if the next difficulty starts at 5000, a score of 5000
    // is green and 4999 is red.
    const colour = score >= next.StartScore ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    labPower.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_NEWOEPN_POWER, name, colour, power(next)));
  }

  private reveal() {
    const { backRect, grpEff, grpMask, grpInfo, startBtn } = this.ui;
    // The panel is clipped by its mask, so with height 0 nothing of it is seen even after `show`
    // has made it visible.
    Object.assign(grpMask, { clip: 'box', height: 0 });
    startBtn.alpha = 0;
    // Called at the cue and again at the end. It only sets flags, so the second call changes
    // nothing if the cue has come, and makes up for it if not.
    const show = () => {
      backRect.touchable = grpInfo.visible = startBtn.visible = true;
    };
    playOnce(grpEff, {
      dbName: LIGHT, aniName: 'out', y: ABOVE, cue: show,
      done: () => {
        show();
        Tween.of(grpMask).to({ height: INFO_HIGH }, SHOW_MS, 'sineOut');
        // The button starts to fade in halfway through the opening of the panel: the panel is open
        // after 300 ms, the button is full after 450 ms.
        Tween.of(startBtn).wait(BUTTON_WAIT).to({ alpha: 1 }, SHOW_MS);
      },
    });
  }
}
