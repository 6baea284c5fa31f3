/*
 * Each row draws one hero's head and a frame around it if he is the one who fights next. The
 * choice is held by DungeonFloorModel, not by the row: a tap posts it there, and the post brings
 * the rows to compare their hero with it again.
 */
import type { dungeon } from '../../../build/types/messages';
import { type Parts, Tween } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { DungeonFloorModel } from './DungeonFloorModel';

const DEATH = 200;

const skin = {
  self: { is: 'Self', width: 96, height: 122 },
  imgChosen: { is: 'Picture', left: -8, right: -8, top: -8, height: 112, source: 'kit/chosen', visible: false },
  head: { is: 'DungeonFloorHeadWithRageItem', touchable: false },
} satisfies Parts;

/** Somebody of the party. A tap sends him into the next battle. */
export class DungeonFloorMyHeroRender2 extends BaseItemRender<dungeon.Hero, typeof skin> {
  static override skin: object = skin;

  /** He falls. */
  playDeathEffect(done: () => void): void {
    const { head } = this.ui, y = head.offsetY;
    Tween.stop(head);
    Tween.of(head).to({ offsetY: y + 16, alpha: 0.3 }, DEATH, 'sineIn').to({ offsetY: y, alpha: 1 }, DEATH, 'sineOut').call(done);
  }

  protected override addEvents(): void {
    const model = DungeonFloorModel.ins();
    // A fallen hero ignores the tap, so the choice stays with whoever had it.
    this.addTouchEvent(this, () => this.data.hp > 0 && model.postChooseMyHero(this.data));
    // Each row listens, not just the tapped one, so that the former choice loses its frame.
    this.refreshOn(this.showChosen, model.postChooseMyHero);
  }

  protected override dataChanged(): void {
    this.ui.head.data = DungeonFloorModel.ins().parse2HeroRageItemData(this.data);
    this.showChosen();
  }

  private showChosen() {
    // Asking the model also replaces a missing or fallen choice by the first living hero, so a
    // frame can appear before any tap.
    this.ui.imgChosen.visible = DungeonFloorModel.ins().getChoosedMyHeroId() === this.data.heroId;
  }
}
