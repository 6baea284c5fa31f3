import { type Parts, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroHead } from '../../ui/head/HeroHead';
import { onPicture } from '../../ui/kit/look';

export const placeSkin = {
  self: { is: 'Self', width: 112, height: 136, childrenTouchable: false },
  icon: { is: 'AvatarItemView', midX: 0, top: 4 },
  imgItem: { is: 'Picture', midX: 0, top: 10, width: 84, height: 84, visible: false },
  imgAdd: { is: 'Picture', midX: 0, top: 30, anchorX: 22, anchorY: 22, source: 'kit/plus' },
  labCount: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, top: 104 },
  grpEff: { is: 'Group', midX: 0, top: 52 },
} satisfies Parts;

const BEAT = 700;

/** A place for material: what it wants in grey or as a shape, what it holds, and how many of how many. */
export abstract class UpRareLeftRendererBase<T = unknown> extends BaseItemRender<T, typeof placeSkin> {
  static override skin: object = placeSkin;

  /** Somebody has been put in. */
  playPuttedEffect(): void {
    playOnce(this.ui.grpEff, { dbName: 'kapaishanguang', aniName: 'effect', scale: 1.1 });
  }

  protected showHero(hero: HeroHead, greyed = false): void {
    const { icon, imgItem } = this.ui;
    icon.visible = true;
    imgItem.visible = false;
    icon.data = hero;
    icon.greyed = greyed;
    icon.alpha = greyed ? 0.7 : 1;
  }

  /** The shape of a hero in the frame of a rank, with a camp where only one will do. */
  protected showShape(rare: number, camp = 0): void {
    const { icon } = this.ui;
    this.showHero({ Rare: rare, Camp: camp });
    icon.setEmptyHeroIcon(rare);
    icon.showCamp(camp);
    icon.ui.grpCamp.visible = !!camp;
  }

  protected showItem(itemNo: number): void {
    const { icon, imgItem } = this.ui;
    icon.visible = false;
    imgItem.visible = true;
    imgItem.source = PathUtil.getIconPath(itemNo);
  }

  protected showCount(held: number, needed: number): void {
    const colour = held >= needed ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    this.ui.labCount.runs = TextFlow(`|C=${colour}&T=${held}|/${needed}`);
  }

  /** Calls for something to be put in. */
  protected showAdd(on: boolean): void {
    const { imgAdd } = this.ui;
    imgAdd.visible = on;
    if (on === Tween.moves(imgAdd)) return;
    Tween.stop(imgAdd);
    imgAdd.scale = 1;
    if (on) Tween.of(imgAdd, { loop: true }).to({ scale: 0.8 }, BEAT, 'sineInOut').to({ scale: 1 }, BEAT, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    this.showAdd(false);
  }
}
