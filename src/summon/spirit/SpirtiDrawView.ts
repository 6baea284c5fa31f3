/*
 * Draws one spirit from its item number: rarity pictures, name, stars, place, score, and an
 * animated creature on a halo. Setting data drives it all: config rows are looked up, the labels
 * filled, then the halo and creature created or reused. Both animations belong to the view and are
 * released when it leaves the stage. A call to playEnter has to come before data is set, because
 * the flag is read while the creature is created. A caller may pass another skin, and a subclass
 * may change how rarity is pictured.
 */
import type { Label, Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';
import { SpiritHelper } from './SpiritHelper';

/** The light under a spirit: blue, purple or orange. */
const HALOS = ['lan', 'zi', 'cheng'] as const;
// dragon/ui/fazhen_{lan,zi,cheng}
export const haloOf = (rare: number): string => `fazhen_${HALOS[rare - 1]}`;

const star = { is: 'Picture', width: 40, height: 40, source: 'kit/star-on' } as const;

export const SpiritDrawSkin = {
  self: { is: 'Self', width: 480, height: 620 },
  imgBg: { is: 'Picture', midX: 0, top: 40, width: 420, height: 470 },
  grpDraw: { is: 'Group', midX: 0, top: 400 },
  imgRare: { is: 'Picture', left: 24, top: 40 },
  grpName: {
    is: 'Group', midX: 0, top: 470, column: { gap: 6, alignX: 'middle' }, parts: {
      labName: { is: 'Label', ...onPicture.title, size: 32 },
      grpStar: { is: 'Group', row: { gap: -2 }, parts: { star1: star, star2: star, star3: star, star4: star, star5: star, star6: star } },
      labLocation: { is: 'Label', ...onPicture.note },
      labScore: { is: 'Label', ...onPicture.strong },
    },
  },
} satisfies Parts;

/** One spirit, alive on its circle of light. */
export class SpirtiDrawView extends BaseView<typeof SpiritDrawSkin> {
  static override skin: object = SpiritDrawSkin;
  private itemNo = 0;
  /**
   * Holds for one creature: playEnter sets it and the next creation clears it. Setting data to the
   * creature already on show leaves it set.
   */
  private enters = false;
  private halo: BaseUIEntity | null = null;
  private creature: BaseUIEntity | null = null;

  constructor(skin?: object) {
    super();
    if (skin) this.skin = skin;
  }

  get data(): number {
    return this.itemNo;
  }
  set data(itemNo: number) {
    const row = Conf.ItemData[itemNo], info = Conf.ElfTreesInfo[itemNo];
    // An unknown number changes nothing, so the former spirit and its number stay.
    if (!row || !info) return;
    this.itemNo = itemNo;
    const { labName, grpStar, labScore } = this.ui, rare = SpiritHelper.getEggItemRare(itemNo);
    this.showRare(rare);
    labName.text = row.ItemName;
    labName.colour = ColorUtil.getColorByQuality(row.Rare, false, true);
    // A skin given to the constructor may leave this label out, so it is looked up by name and
    // skipped when missing.
    const labLocation = this.part<Label>('labLocation');
    if (labLocation) labLocation.text = info.Location;
    // Surplus stars leave the layout as well, so the rest stay centred: Star 4 keeps the first
    // four of six, and a missing Star hides them all.
    for (let i = 0; i < grpStar.count; i++) {
      const one = grpStar.at(i)!;
      one.visible = one.inLayout = i < (row.Star ?? 0);
    }
    labScore.text = `${Lang.APPREISAL2}${CommonUtils.transNum(SpiritHelper.getSkillScore(itemNo))}`;
    this.showCreature(rare, `${row.SubKind}`);
  }

  /** The next spirit shows itself at first. */
  playEnter(): void {
    this.enters = true;
  }

  hideStar(): void {
    this.ui.grpStar.visible = this.ui.grpStar.inLayout = false;
  }

  hideScore(): void {
    this.ui.labScore.visible = this.ui.labScore.inLayout = false;
  }

  protected showRare(rare: number): void {
    // spirit_di{1..3}_png spirit_rare{1..3}_png
    this.ui.imgBg.source = `spirit_di${rare}_png`;
    this.ui.imgRare.source = `spirit_rare${rare}_png`;
  }

  protected override leftStage(): void {
    super.leftStage();
    this.halo?.release();
    this.creature?.release();
    // Forgetting them matters as much as releasing them: a released creature of the same dbName
    // would otherwise count as still on show and not be created again.
    this.halo = this.creature = null;
  }

  private showCreature(rare: number, dbName: string) {
    // Rarity counts from 1 and must stay within the three halos: 3 picks the last and gives
    // fazhen_cheng.
    const { grpDraw } = this.ui, halo = { dbName: haloOf(rare), loopTime: 0 };
    if (this.halo) this.halo.refresh(halo);
    else this.halo = createDB(halo, 0, 0, grpDraw);
    // Two items of the same SubKind share a creature, so only the halo changes and the animation
    // isn't restarted.
    if (this.creature?.dbName === dbName) return;
    this.creature?.release();
    const loading = { dbName, aniName: STAND, loopTime: 0 };
    this.creature = createDB(this.enters ? { dbName, aniName: 'show', loopTime: 1 } : loading, 0, 0, grpDraw, 1.5, 1.5);
    // The entrance is created with a single loop, so the standing animation is handed over to
    // follow it.
    if (this.enters) this.creature.$dbInfoGroup = [loading];
    this.enters = false;
  }
}
