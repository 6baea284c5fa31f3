/*
 * Shows one pack large, with scenery, rewards, discount seal and buy bar, using a single skin for
 * three kinds of packs. The base class chooses the pack and calls `setCnf`, which switches the
 * groups by kind and fills those that are shown. The scenery panes are added in the order of
 * PICTURES, so a position in that array is also the number of a pane.
 */
import type { Group, Label, Parts } from '../../../engine';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { PropType } from '../../../records/PropType';
import type { BasePropItem } from '../../../ui/item/BasePropItem';
import { full, onInk } from '../../../ui/kit/look';
import { ActLimitGiftRender, PICTURES } from './ActLimitGiftRender';
import { ActLimitGiftsBaseView } from './ActLimitGiftsBaseView';
import { ActLimitGiftsHelp, GiftKind, type GiftRow } from './ActLimitGiftsHelp';
import { ActLimitGiftsModel } from './ActLimitGiftsModel';

const slot = { is: 'BasePropItemBig' } as const;
/**
 * `showRewards` puts the same names together to find the slots, so the pattern has to change in
 * both places.
 */
const slots = (group: number) => ({ [`item${group}_0`]: slot, [`item${group}_1`]: slot, [`item${group}_2`]: slot, [`item${group}_3`]: slot });
const badge = { is: 'Group', midX: 0, y: 612, width: 320, height: 84, touchable: false } as const;
const seal = { is: 'Picture', midX: 0, midY: 0 } as const;

const skin = {
  self: { is: 'Self', ...full },
  otherGroup: { is: 'Group', ...full, touchable: false },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1280, parts: {
      grpReward1: {
        is: 'Group', ...full, parts: {
          imgRewardBg: { is: 'Picture', midX: 0 }, labGet: { is: 'Label', ...onInk.strong, midX: 0, y: 748, text: '购买即得' }, ...slots(1),
        },
      },
      grpReward2: { is: 'Group', ...full, parts: slots(2) },
      grpZk1: { ...badge, parts: { imgZk1: seal } },
      grpZk2: { ...badge, y: 740, parts: { imgZk2: seal } },
      grpZk3: { ...badge, y: 872, parts: { imgZk3: seal } },
      buyCom: { is: 'ActLimitGiftBuyCom', midX: 0, y: 1004 },
    },
  },
  scrTab: {
    is: 'Scroller', left: 118, right: 10, bottom: 14, height: 136, scrollsY: false, parts: {
      listTab: { is: 'List', rowClass: 'ActLimitGiftTabItem', row: { gap: 12, pad: { left: 6, top: 6, right: 6 } } },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 34 },
} satisfies Parts;

type Places = readonly (readonly [x: number, y: number])[];

/** Where rewards lie, three of them and four. */
const NORMAL: readonly Places[] = [
  [[143, 832], [301, 811], [467, 832]], [[68, 815], [222, 838], [377, 838], [530, 815]],
];
const SPIRIT: readonly Places[] = [
  [[157, 857], [320, 870], [470, 857]], [[103, 850], [246, 870], [384, 870], [523, 850]],
];
const GRID: readonly Places[] = [
  [[145, 832], [300, 706], [455, 832]], [[86, 698], [225, 720], [363, 720], [502, 698]],
];
/**
 * Read first by kind and then by 0 for three places or 1 for four, so the order must follow the
 * numbers of GiftKind.
 */
const PLACES = [NORMAL, SPIRIT, GRID] as const;
const SLOTS = 4;
/** The ground of three rewards, and of four. */
const GROUNDS = [
  { source: 'img_xianshilibao_sange_png', midX: 0, y: 712 }, { source: 'img_xianshilibao_sige_png', midX: -12, y: 596 },
] as const;
const BEST = 800;

/** The packs that are there for a while. */
export class ActLimitGiftView extends ActLimitGiftsBaseView<typeof skin> {
  static override skin: object = skin;
  private cnf: GiftRow | null = null;

  override initView(): void {
    super.initView();
    // The panes belong behind the rest, in the group that comes first in the skin.
    this.setTabParent(this.ui.otherGroup);
    for (const picture of PICTURES) this.addTabPane(ActLimitGiftRender, picture, 100);
  }

  override setCnf(cnf: GiftRow, time: number): void {
    const { grpReward1, grpReward2, grpZk1, grpZk2, grpZk3, buyCom } = this.ui, kind = ActLimitGiftsHelp.getKind(cnf.Id);
    // Must be set before `getTabIndex` is called below, which reads the picture from it.
    this.cnf = cnf;
    const shown: readonly (readonly [Group, boolean])[] = [
      [grpReward1, kind === GiftKind.NORMAL], [grpReward2, kind !== GiftKind.NORMAL],
      [grpZk1, kind === GiftKind.NORMAL], [grpZk2, kind === GiftKind.SPIRIT], [grpZk3, kind === GiftKind.GRID],
    ];
    // Each group is set on every call, on or off, because choosing another tab can change the kind
    // while the window stays open.
    for (const [group, on] of shown) DisplayUtils.setVisibleAndLayout(group, on);
    this.showTabView(this.getTabIndex(), cnf);
    buyCom.data = cnf;
    this.showRewards(cnf, kind);
    this.updateTime(time);
    this.showDiscount(cnf);
  }

  override getEndTimeCdMs(): number {
    // Before the first pack is set there is no time left to tell.
    return this.cnf ? ActLimitGiftsModel.ins().getEndTimeCdMs(this.cnf.Id) : 0;
  }

  /** The picture behind the pack; -1 for none. */
  getTabIndex(): number {
    const { skinIndexDebug } = ActLimitGiftsModel.ins();
    // A number in the model, 0 included, overrides the pack's own picture.
    const picture = typeof skinIndexDebug === 'number' ? skinIndexDebug : this.cnf?.SkinIndex;
    return PICTURES.findIndex((one) => one === picture);
  }

  protected override get timeLabel(): Label {
    return this.ui.buyCom.ui.labTime;
  }

  private showRewards(cnf: GiftRow, kind: GiftKind) {
    // Up to three rewards use the places for three, four or more those for four.
    const rewards = PropType.getRewardList(ActLimitGiftsHelp.getRewardNo(cnf)), many = rewards.length > 3 ? 1 : 0;
    const places = PLACES[kind][many]!;
    // All four slots are visited, so those filled by an earlier pack get hidden again. Two rewards
    // of a normal pack take the places at x 143 and 301, and slots 2 and 3 disappear. Rewards
    // after the fourth have no slot.
    for (let i = 0; i < SLOTS; i++) {
      const item = this.part<BasePropItem>(`item${kind === GiftKind.NORMAL ? 1 : 2}_${i}`)!, place = places[i];
      item.visible = !!place && !!rewards[i];
      if (!place || !rewards[i]) continue;
      item.data = rewards[i];
      [item.x, item.y] = place;
    }
    // The ground and the shifted seal belong to normal packs; the other kinds have no ground
    // picture in their group.
    if (kind !== GiftKind.NORMAL) return;
    Object.assign(this.ui.imgRewardBg, GROUNDS[many]);
    // The ground for four sits off the middle, and the seal is moved by 9 for it as well.
    this.ui.grpZk1.midX = many ? 9 : 0;
  }

  private showDiscount({ PercentShow }: GiftRow) {
    // A pack without a percentage shows the seal for 800 in the first two layouts, while the grid
    // layout shows none.
    const { imgZk1, imgZk2, imgZk3 } = this.ui, source = `img_xianshilibao_${PercentShow ?? BEST}_ysz_png`;
    imgZk1.source = imgZk2.source = source;
    imgZk3.source = PercentShow ? source : null;
  }
}
