/*
 * Lays twelve islands on one tall picture, the highest tier at the top. initMap hands the shown
 * tiers to the parts in order, getTierItem finds a part by its tier, and setSeen passes on which
 * of them the visible stretch touches, so that the others can rest.
 */
import type { Parts, Visual } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { BaseView } from '../../../framework/view/BaseView';
import { full } from '../../../ui/kit/look';
import { OreConst } from '../OreConst';
import { OreHelper } from '../OreHelper';
import type { OreTierItem } from './OreTierItem';

/**
 * Must equal the number of tierItem parts in the skin, since the getter below asks for each of
 * them by number.
 */
const MOST = 12;
const STEP = 282;
const ABOVE = 180;
const BELOW = 190;
/**
 * Comes to 180 + 12 × 282 + 190 = 3754. Tier 12 stands at y 180 and tier 1 at 180 + 11 × 282 =
 * 3282.
 */
const HEIGHT = ABOVE + MOST * STEP + BELOW;

/** The higher a tier, the higher it stands; they go left and right in turn. */
const place = (tier: number) =>
  ({ is: 'OreTierItem', x: OreConst.TIER_X_POS[tier % 2]!, y: ABOVE + (MOST - tier) * STEP, visible: false }) as const;

const skin = {
  self: { is: 'Self', width: 720, height: HEIGHT },
  imgMap: { is: 'Picture', ...full, source: 'bg_sjzd_beijing2_jpg' },
  tierItem1: place(1), tierItem2: place(2), tierItem3: place(3), tierItem4: place(4), tierItem5: place(5), tierItem6: place(6),
  tierItem7: place(7), tierItem8: place(8), tierItem9: place(9), tierItem10: place(10), tierItem11: place(11), tierItem12: place(12),
} satisfies Parts;

/** The map of all tiers, from the evening clouds up to the stars. */
export class OreTierMapCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    super.partsReady();
    createDB('shengjingbgtx', 360, 1560, this, 1, 1, 1);
  }

  initMap(): void {
    OreHelper.getShowTierAry().forEach((tier, i) => {
      const item = this.part<OreTierItem>(`tierItem${i + 1}`);
      // Parts beyond the last shown tier keep the invisible state of the skin, and a tier beyond
      // the last part is passed over.
      if (item) Object.assign(item, { data: tier, visible: true });
    });
  }

  getTierItem(tier: number): OreTierItem | null {
    return this.items.find((item) => item.data === tier) ?? null;
  }

  /** That much of it is on the screen. */
  setSeen(top: number, bottom: number): void {
    // An item without a tier is invisible and so never counts as seen, wherever it stands.
    for (const item of this.items) item.setSeen(item.visible && overlaps(item, top, bottom));
  }

  private get items(): OreTierItem[] {
    return Array.from({ length: MOST }, (_, i) => this.part<OreTierItem>(`tierItem${i + 1}`)!);
  }
}

/**
 * Touching an edge is not enough: an item from 180 to 480 is out of sight once top reaches 480.
 */
const overlaps = ({ y, height }: Visual, top: number, bottom: number) => y < bottom && y + height > top;
