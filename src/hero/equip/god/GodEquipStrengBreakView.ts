import { Tween, type Visual } from '../../../engine';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { AttrSteps } from '../../../ui/attr/AttrSteps';
import { RiseView } from '../../../ui/reward/RiseView';
import { iconOf } from '../iconOf';
import { GodEquipModel } from './GodEquipModel';
import { GodEquipShuffleAtrrRender } from './GodEquipShuffleAtrrRender';

/** How far the icons stand from the arrow between them. */
const APART = 110;
const FLIGHT = 200;

const attrsOf = ({ ItemNo, Streng }: BagItemInfo) => AttrUtil.getEquipAttrs(ItemNo, Streng);

/** A piece of god equipment has risen: by a level it is the same item, by a break another one. */
export class GodEquipStrengBreakView extends RiseView {
  override open(old: BagItemInfo, piece: BagItemInfo, title: string): void {
    super.open();
    const model = GodEquipModel.ins();
    const reference = model.strengthItem ?? model.oldStrengthItem ?? piece;
    this.ui.steps.rowClass = GodEquipShuffleAtrrRender;
    this.show({
      title, before: iconOf(old), after: iconOf(piece),
      steps: [
        { key: 'Score', now: old.Appreisal ?? 0, next: piece.Appreisal ?? 0 },
        ...AttrSteps.of(attrsOf(old), attrsOf(piece)),
        ...GodEquipShuffleAtrrRender.parseXHAttrs(piece.XHAttrs, reference),
      ],
      closed: () => (model.oldStrengthItem = null),
    });
    flyFrom(this.ui.grpBefore, APART);
    flyFrom(this.ui.grpAfter, -APART);
  }
}

function flyFrom(part: Visual, offsetX: number) {
  Tween.stop(part);
  Tween.of(part).set({ offsetX }).to({ offsetX: 0 }, FLIGHT, 'sineOut');
}
