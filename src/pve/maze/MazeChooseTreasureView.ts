/*
 * Offers treasures as cards and sends the chosen one to the server. `open` deals the cards,
 * `choose` keeps one of them selected, and `takeChosen` asks `MazeCtrl` to take it. After the
 * answer the card bursts, flies to the bag of `MazeLevelView`, flashes there, and only then does
 * the window close.
 */
import { type Parts, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { lockUntil } from '../../framework/util/lockUntil';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vmgr } from '../../framework/view/ViewMgr';
import { full, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MazeBuffRenderer } from './MazeBuffRenderer';
import { MazeCtrl } from './MazeCtrl';

/**
 * From one card's left edge to the next: a card is 208 wide, which leaves a gap of 16.
 */
const STEP = 224;
const CARD = { width: 208, height: 330 } as const;
const FLIGHT_MS = 450;
const SMALL = 0.3;

const skin = {
  backRect: { is: 'Veil' },
  labTitle: { is: 'Label', ...onPicture.title, midX: 0, midY: -270, text: '选择一张宝藏卡' },
  labDesc: { is: 'Label', ...onPicture.note, midX: 0, midY: -220, text: '在本次迷宫的所有战斗中生效' },
  grpCards: { is: 'Group', midX: 0, midY: 0, width: 2 * STEP + CARD.width, height: CARD.height },
  btnChoose: { is: 'GoldButton', midX: 0, midY: 260, label: '选 择' },
  area: { is: 'Group', ...full, touchable: false },
} satisfies Parts;

/** A box with treasures: the party takes one of them. */
export class MazeChooseTreasureView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private passId = 0;
  private chosen: MazeBuffRenderer | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnChoose, () => this.takeChosen());
  }

  override open(buffs: readonly number[], passId: number): void {
    super.open();
    // Centres the cards in a group made for three: its width is 656, so three cards start at 0 and
    // two at (656 - 224 - 208) / 2 = 112.
    const { grpCards } = this.ui, first = (grpCards.width - (buffs.length - 1) * STEP - CARD.width) / 2;
    Object.assign(this, { passId, chosen: null });
    // Cards of an earlier opening go first. Removing moves the others up, so index 0 is taken
    // until none is left.
    while (grpCards.count) grpCards.remove(grpCards.at(0)!);
    buffs.forEach((id, i) => {
      const card = grpCards.add(Object.assign(new MazeBuffRenderer(), { name: `card${i + 1}`, x: first + i * STEP, data: { id } }));
      this.addTouchEvent(card, () => this.choose(card));
      // The cards rise one after another: the third waits 160 ms.
      Tween.of(card).set({ offsetY: 60, alpha: 0 }).wait(80 * i).to({ offsetY: 0, alpha: 1 }, 240, 'backOut');
    });
  }

  private choose(card: MazeBuffRenderer) {
    if (this.chosen) this.chosen.selected = false;
    this.chosen = card;
    card.selected = true;
  }

  private takeChosen() {
    const { chosen, passId } = this;
    if (!chosen) return Toast.popTip(Lang.MAZE_CHOOSE_CARD);
    // Holds back further taps until the server has answered, so that one box does not send two
    // choices.
    const unlock = lockUntil(this);
    MazeCtrl.ins().chooseBuff(passId, chosen.data.id, () => {
      unlock();
      this.fly(chosen);
    });
  }

  /** The card bursts, and its light goes into the bag. */
  private fly(card: MazeBuffRenderer) {
    const { grpCards, btnChoose } = this.ui, bag = Vmgr.getView('MazeLevelView')?.ui.btnBag;
    btnChoose.visible = false;
    // The other cards are hidden and not removed, so the indices of this loop stay valid.
    for (let i = 0; i < grpCards.count; i++) if (grpCards.at(i) !== card) grpCards.at(i)!.visible = false;
    card.showflyEffect(() => {
      // The bag's centre is converted into the coordinates of `grpCards`, because the card's x and
      // y count from there. Without the level view the card flies straight up out of the group.
      const { x, y } = bag ? CommonUtils.getObjLocalPos(bag, bag.width / 2, bag.height / 2, grpCards) : { x: card.x, y: -CARD.height };
      // The card shrinks towards its top left corner, so half its shrunken size is taken off: 104
      // * 0.3 = 31.2 across and 165 * 0.3 = 49.5 down. Its centre then lands on the bag's.
      card.setEndPos(x - (CARD.width / 2) * SMALL, y - (CARD.height / 2) * SMALL);
      // `setEndPos` has to come first, as setting `Bezier` reads the path stored there.
      Tween.of(card as { Bezier: number; scale: number }).to({ Bezier: 1, scale: SMALL }, FLIGHT_MS, 'sineInOut')
        .call(() => card.showUpEffect(() => this.closeSelf()));
    });
  }
}
