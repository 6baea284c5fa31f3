/*
 * Draws one stand of the temple in one of three conditions: closed without data, asleep with an
 * entry but no `baIn`, or awake with it. `dataChanged` first sets what is visible for all three,
 * then places the stand and hands the figure to `showWeapon`. The touch handlers read `data` when
 * they are touched, so they follow whatever entry the stand holds by then. The red dot also
 * follows `postTempTab`, without a new entry.
 */
import type { PyxUnlockData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { full, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HolyTempleModel } from './HolyTempleModel';
import { HoTemCnf } from './HoTemCnf';

/** What a stand of the temple shows; a closed one has none. */
export interface TempleEntry {
  /** The number of the weapon. */
  key: number;
  name: string;
  icon: number;
  /**
   * Colours the name while the weapon itself gives no rarity, or gives 0.
   */
  Rare: number;
  hoTeLook: PyxUnlockData;
  /** The weapon itself, once it is awake. */
  baIn?: BagItemInfo | undefined;
  /** Who carries it. */
  heIn?: HeroItemInfo | undefined;
  /** Somebody has just taken it. */
  isWear?: boolean;
}

/**
 * The side of the square that takes the touches; half of it finds the middle for the figures.
 */
const ARM = 230;
/**
 * Shared by `weapon` and `mcG`, which therefore cover the same square. On a stand that is awake
 * both are visible, so their handlers look at `baIn` to decide which of them acts.
 */
const place = { is: 'Group', x: 5, y: 0, width: ARM, height: ARM, touchable: true, childrenTouchable: false } as const;

const skin = {
  self: { is: 'Self', width: 240, height: 330 },
  imgStand: { is: 'Picture', midX: 0, y: 196, width: 230, height: 72, source: 'img_biaoti_taizi_png', touchable: false },
  weapon: place,
  mcG: place,
  grpName: {
    is: 'Group', midX: 0, y: 258, width: 210, height: 40, touchable: false, parts: {
      imgName: { is: 'Picture', ...full, source: 'kit/name-plate' }, txtName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, midY: 0 },
    },
  },
  stars: { is: 'Stars', midX: 0, y: 298, size: 30, max: 0, touchable: false },
  addHeroBtn: { is: 'PlusButton', x: 186, y: 172, width: 50, height: 50 },
  heIcon: { is: 'AvatarItemView', x: 168, y: 160, scale: 0.66 },
  imgRed: { is: 'RedDot', right: 8, top: 248, visible: false, touchable: false },
  tipsAre: {
    is: 'Group', ...full, touchable: true, childrenTouchable: false, parts: {
      imgClosed: { is: 'Picture', midX: 0, y: 150, width: 76, height: 76, source: 'kit/lock', alpha: 0.9 },
    },
  },
} satisfies Parts;

/** A stand of the temple: the weapon on it sleeps, or floats for whoever carries it. */
export class TempleRenderer extends BaseItemRender<TempleEntry | null, typeof skin> {
  static override skin: object = skin;
  /** The weapon in stone. */
  private grey: BaseUIEntity | null = null;
  private awake: BaseUIEntity | null = null;

  protected override addEvents(): void {
    const { addHeroBtn, heIcon, weapon, mcG, tipsAre } = this.ui;
    const chooseHero = () => Vopen('TempleSelHeroView', this.data?.baIn);
    this.addTouchEvent(addHeroBtn, chooseHero);
    this.addTouchEvent(heIcon, chooseHero);
    this.addTouchEvent(weapon, () => this.data && !this.data.baIn && Vopen('TempleActiveView', this.data));
    this.addTouchEvent(mcG, () => this.data?.baIn && Vopen('TipHeroHoly', this.data.baIn, false));
    this.addTouchEvent(tipsAre, () => Toast.popTip(Lang.HO_TE_NO_OPEN));
    this.observe(HolyTempleModel.ins().postTempTab, this.refreshRed);
  }

  /**
   * Visibility and the red dot come before the return for a closed stand. Behind it they would
   * keep the state of the entry that was shown before.
   */
  protected override dataChanged(): void {
    const { stars, addHeroBtn, mcG, weapon, heIcon, tipsAre, grpName, imgName, txtName, imgStand } = this.ui;
    const { data } = this;
    const isAwake = !!data?.baIn;
    tipsAre.visible = !data;
    grpName.visible = weapon.visible = !!data;
    stars.visible = mcG.visible = isAwake;
    // The plus and the portrait exclude each other: the plus needs an awake weapon without `heIn`,
    // the portrait needs `heIn`. `isAwake` already proves that there is data, hence the `!`.
    addHeroBtn.visible = isAwake && !data!.heIn;
    heIcon.visible = !!data?.heIn;
    imgName.greyed = imgStand.greyed = !isAwake;
    this.refreshRed();
    if (!data) return;
    const { baIn, heIn, hoTeLook: { Scale, Pos: [x, y] } } = data;
    // The table places and scales the whole stand, not just the weapon on it.
    Object.assign(this, { scale: Scale, x, y });
    txtName.text = data.name;
    // `||` and not `??`, so that a rarity of 0 falls back to that of the entry as well.
    txtName.colour = ColorUtil.getColorByQuality(baIn?.Rare || data.Rare, false, true);
    stars.value = baIn?.Streng ?? 0;
    heIcon.data = heIn ?? null;
    this.showWeapon(data);
    if (data.isWear) playOnce(this, { dbName: 'chuandaizhuangbei', x: 112, y: 357, scale: 1.6 });
  }

  /**
   * Keeps at most one of the two figures: each branch releases the other one and sets it to null,
   * so that it can be created again later. The sleeping figure takes its name from the last digit
   * of `icon`; 1203 gives `3hui`.
   */
  private showWeapon({ key, icon, baIn }: TempleEntry) {
    const { weapon, mcG } = this.ui;
    if (!baIn) {
      this.awake?.release();
      this.awake = null;
      // dragon/ui/{1..4}hui
      this.grey ??= createDB(`${`${icon}`.at(-1)}hui`, weapon.x + ARM / 2, weapon.y + 125, this, 1, 1, 1);
      return;
    }
    this.grey?.release();
    this.grey = null;
    // The remould row for the present rarity names the figure, with a missing rarity read as 0.
    // Without a row or an `ItemDB` the last two digits of the key do: 60112 % 100 is 12, which
    // gives `12cheng`.
    const name = HoTemCnf.remoulCnf(key)[baIn.Rare ?? 0]?.ItemDB ?? `${key % 100}cheng`;
    // A figure that is there already takes the new name, as after a change of rarity, and no
    // second one is put into `mcG`.
    if (this.awake) this.awake.refresh(name);
    else this.awake = createDB(name, ARM / 2, ARM / 2, mcG, 0.5, 0.5);
  }

  private refreshRed() {
    // No data means no dot, and `data.key` is not read then.
    this.ui.imgRed.visible = !!this.data && HolyTempleModel.ins().getRedPoint(3, this.data.key);
  }
}
