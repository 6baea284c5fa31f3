/*
 * Draws one row of the chapter list, with the chapter on the left and its reward box on the right
 * as two separate touch areas. The row's data decides the texts, pictures and glow, and the tap
 * handlers read the same data again, so a tap acts on what is shown. A ready box is claimed at
 * once, while in its other states a tap shows what it contains.
 */
import { type Parts, Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { type Chapter, ChapterState, RewardState } from './RuneSpiritModel';

/**
 * The difficulty travels with the chapter because table lookups and requests need both numbers.
 */
export interface ChapterRow {
  readonly diff: number;
  readonly chapter: Chapter;
  /** Of the box at its end; 0 before the difficulty is begun. */
  readonly boxState: number;
}

/**
 * Children of both groups take no touches, so a tap lands on the group that has the handler. The
 * glow sits at 55, half of the box group's 110, and its anchor is 75, half of its own 150, so it
 * grows and shrinks around the centre of the box.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 236 },
  grpBack: {
    is: 'Ink', left: 0, right: 0, top: 0, bottom: 0, touchable: true, childrenTouchable: false, parts: {
      imgPillar: { is: 'Picture', left: 22, midY: 0, width: 104, height: 202, source: 'rune_spirit_pillar_png' },
      labChapter: { is: 'Label', ...onInk.title, left: 150, top: 30 },
      labState: { is: 'Label', ...onInk.note, left: 270, top: 40 },
      labRule: { is: 'Label', ...onInk.body, left: 150, right: 160, top: 96 },
      labEnter: { is: 'Label', ...onInk.good, left: 150, bottom: 28, text: '点击进入' },
    },
  },
  grpBox: {
    is: 'Group', right: 30, midY: 0, width: 110, height: 110, touchable: true, childrenTouchable: false, parts: {
      imgGlow: { is: 'Picture', x: 55, y: 55, anchorX: 75, anchorY: 75, width: 150, height: 150, source: 'kit/glow', visible: false },
      imgBox: { is: 'Picture', midX: 0, midY: 0, width: 96, height: 96, source: 'kit/chest' },
      imgRed: { is: 'RedDot', right: 0, top: 0, visible: false },
    },
  },
} satisfies Parts;

/** A chapter with its rule, and the box that waits at its end. */
export class RuneSpiritChapterItem extends BaseItemRender<ChapterRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.grpBack, () => this.enter());
    this.addTouchEvent(this.ui.grpBox, ({ stageX: x, stageY: y }) => this.openBox(x, y));
  }

  protected override leftStage(): void {
    super.leftStage();
    // The glow loops without end, so it has to be stopped when the row leaves the stage.
    Tween.stop(this.ui.imgGlow);
  }

  protected override dataChanged(): void {
    const { chapter: { no, condition_no, status }, boxState } = this.data;
    const { imgPillar, labChapter, labState, labRule, labEnter, imgBox, imgGlow, imgRed } = this.ui;
    const isReady = boxState === RewardState.READY;
    // Chapter numbers start at 1 and the names at 0, so chapter 1 reads entry 0; an unknown number
    // gives an empty text.
    labChapter.text = Lang.RUNE_SPIRIT_CHAPTER[no - 1] ?? '';
    labState.text = Lang.RUNE_SPIRIT_STATES[status] ?? '';
    // A condition of 0 means that the rule is not drawn yet, and a hint stands in its place.
    labRule.text = condition_no ? RuneSpiritHelper.ruleText(condition_no) : '封魔法则：开启难度后揭晓';
    labEnter.visible = status !== ChapterState.COMING;
    imgPillar.greyed = status === ChapterState.COMING;
    imgBox.source = boxState === RewardState.TAKEN ? 'kit/chest-open' : 'kit/chest';
    imgGlow.visible = imgRed.visible = isReady;
    // A row can get new data while its glow is running. Stopping first prevents a second loop on
    // the same picture and ends the pulse of a box that is no longer ready.
    Tween.stop(imgGlow);
    // One pulse takes 1400 ms, half of it growing to 1.15 and half shrinking back.
    if (isReady) Tween.of(imgGlow, { loop: true }).to({ scale: 1.15 }, 700, 'sineInOut').to({ scale: 1 }, 700, 'sineInOut');
  }

  private enter() {
    const { diff, chapter } = this.data;
    // Without a condition the tap does nothing, as the hint in the row already says why. A chapter
    // that has one but is still to come answers with a tip.
    if (!chapter.condition_no) return;
    if (chapter.status === ChapterState.COMING) Toast.popTip(Lang.RUNE_SPIRIT_COMING);
    else Vopen('RuneSpiritLevelView', diff, chapter);
  }

  private openBox(x: number, y: number) {
    const { diff, chapter: { no }, boxState } = this.data;
    if (boxState === RewardState.READY) return RuneSpiritCtrl.ins().sendTakeBox(diff, no);
    // Reached for boxes that are too early as well as for those already taken; a missing table
    // entry falls back to gift 0.
    const { GiftNo = 0 } = Conf.RuneSpiritPassData[diff]?.Chapters[no] ?? {};
    Vopen('ChestTipView', { x, y }, PropType.getRewardList(GiftNo));
  }
}
