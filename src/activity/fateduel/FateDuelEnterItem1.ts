/*
 * Shows a chapter as a card and turns a tap on its button into a battle, a sweep or the final
 * chapter's window. New data leads through dataChanged to refresh, which fills the rewards, the
 * lock and the button according to is_open. The tap handler go notes the chapter in FateDuelModel
 * and then picks the way. Subclasses may change the skin, the fight type and single steps such as
 * showButton or openFinal, while go stays the same for them.
 */
import type { fateful_duel } from '../../../build/types/messages';
import type { Fits, Label, List, Parts, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { BlueButton } from '../../ui/kit/BlueButton';
import { GoldButton } from '../../ui/kit/GoldButton';
import { full, onInk, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { FateDuelCtrl } from './FateDuelCtrl';
import { ChapterState, FateDuelHelper, FINAL } from './FateDuelHelper';
import { FateDuelModel } from './FateDuelModel';

const FateDuelEnterItem1Skin = {
  self: { is: 'Self', width: 332, height: 204, touchable: true },
  imgBack: { is: 'Picture', ...full, source: 'kit/paper-small' },
  labName: { is: 'Label', ...onPaper.heading, size: 26, midX: 0, top: 12 },
  list: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 50, scale: 0.74, row: { gap: 14 } },
  btnGo: { is: 'GoldButton', width: 168, height: 64, midX: 0, bottom: 10 },
  grpLock: {
    is: 'Group', left: 10, right: 10, bottom: 10, height: 60, touchable: true, childrenTouchable: false, parts: {
      imgLockBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
      imgLock: { is: 'Picture', left: 14, midY: 0, width: 22, height: 26, source: 'kit/lock' },
      labLock: { is: 'Label', ...onInk.body, size: 20, midX: 12, midY: 0 },
    },
  },
} satisfies Parts;

/** What all cards have. */
export interface CardParts {
  list: List<PropItemInfo>;
  btnGo: GoldButton;
  grpLock: Visual;
  labLock: Label;
}

/** A chapter: what it brings, and the way into its battle. A cleared one is swept. */
export class FateDuelEnterItem1<S extends Fits<S> = any> extends BaseItemRender<fateful_duel.Chapter, S> {
  static override skin: object = FateDuelEnterItem1Skin;
  protected readonly fightType: number = 70;

  /**
   * The skin is generic, so the compiler cannot check this cast. A subclass's skin must have parts
   * with these four names, nested ones included, as labLock lies within grpLock.
   */
  protected get card(): CardParts {
    return this.ui as unknown as CardParts;
  }

  /** A tap there tells how a locked chapter opens. */
  protected get lock(): Visual {
    return this;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.card.btnGo, this.go);
    this.addTouchEvent(this.lock, () => {
      // In this class the whole card listens, so the state is checked at the moment of the tap;
      // open and cleared chapters show no hint.
      if (this.data?.is_open === ChapterState.LOCKED) Toast.popTip(this.data.unlock_info ?? '');
    });
  }

  protected override dataChanged(): void {
    this.refresh();
  }

  protected refresh(): void {
    const { is_open, rinfo = [], unlock_info = '' } = this.data, { list, grpLock, labLock } = this.card;
    const isLocked = is_open === ChapterState.LOCKED;
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
    grpLock.visible = isLocked;
    // Emptied when the chapter is not locked, so the label keeps no hint from earlier data.
    labLock.runs = TextFlow(isLocked ? unlock_info : '');
    this.showTitle();
    this.showButton();
  }

  protected showTitle(): void {
    this.part<Label>('labName')!.text = FateDuelHelper.chapterName(this.data.chapter_no);
  }

  protected showButton(): void {
    const { card: { btnGo }, data: { is_open } } = this, isOpen = is_open === ChapterState.OPEN;
    btnGo.visible = is_open !== ChapterState.LOCKED;
    // Gold to fight, blue to sweep. The skin is set in either case because a card can go from open
    // to cleared between two refreshes.
    btnGo.skin = isOpen ? GoldButton.skin : BlueButton.skin;
    btnGo.label = isOpen ? Lang.CHALLENGE : Lang.FAST_CHALLENGE;
  }

  /** The window of the final chapter. */
  protected openFinal(isCleared: boolean): void {
    // A cleared final chapter opens nothing here; FateDuelEnterItem12 opens its window in that
    // case too.
    if (!isCleared) Vopen('FateDuelFinalChaView');
  }

  private go() {
    const { chapter_no, is_open } = this.data, isFinal = chapter_no === FINAL, isCleared = is_open === ChapterState.CLEARED;
    // Noted before any window or request follows, so that the model already holds the chosen
    // chapter by then.
    Object.assign(FateDuelModel.ins(), { isFinal, curChap: chapter_no });
    if (is_open === ChapterState.LOCKED) return;
    // The final chapter is tested first because it is neither swept nor fought straight from the
    // card. Chapter 3 leads to fight(70, 3) when open and to sendFateDuelSweep(3) when cleared,
    // while chapter 0 goes to openFinal in both states.
    if (isFinal) this.openFinal(isCleared);
    else if (isCleared) FateDuelCtrl.ins().sendFateDuelSweep(chapter_no);
    else FateDuelCtrl.ins().fight(this.fightType, chapter_no);
  }
}
