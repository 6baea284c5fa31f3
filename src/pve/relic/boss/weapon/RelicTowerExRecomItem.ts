/*
 * Draws one slot of the relic tower's weapon list in one of three states: with a hero in it, open
 * but empty, or still locked. The row's config gives the level, the wanted rarity and the degree
 * that opens the slot, while RelicModel tells who is in it. A touch on the plus or on the change
 * button opens the hero choice for this slot, and a touch on the weapon opens its tip.
 */
import type { JetExWeapons } from '../../../../../build/types/tables';
import type { Parts } from '../../../../engine';
import { Lang } from '../../../../framework/config/Lang';
import { StringUtils } from '../../../../framework/util/StringUtils';
import { TextFlow } from '../../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../../framework/view/BaseItemRender';
import { Vopen } from '../../../../framework/view/ViewMgr';
import { HeroModel } from '../../../../hero/HeroModel';
import { full, onPaper, small } from '../../../../ui/kit/look';
import { RelicModel } from '../../RelicModel';
import { lentWeapon, showWeapon } from './lentWeapon';
import { EXCLUSIVE } from './RElicTowerExItem';

type State = 'have' | 'open' | 'unlock';
/**
 * Hides a part by default and shows it in the named states alone: only('open') gives visible
 * false, with visible true under open.
 */
const only = <const S extends string>(...states: S[]) =>
  ({ visible: false, in: Object.fromEntries(states.map((state) => [state, { visible: true }])) as Record<S, { visible: true }> });

const RelicTowerExItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 136 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  addGp: {
    is: 'Group', left: 20, midY: 0, width: 96, height: 96, touchable: true, childrenTouchable: false, ...only('open', 'unlock'), parts: {
      imgSlot: { is: 'Picture', width: 96, height: 96, source: 'kit/slot' },
      imgAdd: { is: 'Picture', midX: 0, midY: 0, source: 'kit/plus', ...only('open') },
      imgLock: { is: 'Picture', midX: 0, midY: 0, width: 34, height: 40, source: 'kit/lock', ...only('unlock') },
      imgRed: { is: 'RedDot', right: -4, top: -4, visible: false },
    },
  },
  descLb: { is: 'Label', ...onPaper.strong, left: 140, midY: 0, ...only('open', 'unlock') },
  head: { is: 'AvatarItemView', left: 20, midY: 0, touchable: false, ...only('have') },
  item: { is: 'RElicTowerExItem', left: 140, midY: 0, ...only('have') },
  labLv: { is: 'Label', ...onPaper.good, left: 256, midY: 0, ...only('have') },
  changeBtn: { is: 'BlueButton', ...small, right: 20, midY: 0, label: '更换', ...only('have') },
} satisfies Parts<State>;

/** A place for a hero whose weapon is made stronger. */
export class RelicTowerExRecomItem extends BaseItemRender<JetExWeapons, typeof RelicTowerExItemSkin> {
  static override skin: object = RelicTowerExItemSkin;

  private get slot(): number {
    // Slots count from 1 and rows from 0, so the first row reads towerExDic[1]. The order of the
    // list therefore decides which slot a row stands for.
    return this.index + 1;
  }

  private get hero() {
    // A slot without an entry and an entry without a hero_id both end as undefined, which
    // dataChanged takes as empty.
    const { hero_id } = RelicModel.ins().towerExDic[this.slot] ?? {};
    return hero_id ? HeroModel.ins().getHeroInfoById(hero_id) : undefined;
  }

  protected override addEvents(): void {
    const { addGp, changeBtn, item } = this.ui;
    for (const button of [addGp, changeBtn]) this.addTouchEvent(button, () => this.choose());
    this.addTouchEvent(item, () => this.hero && showWeapon(this.hero, this.data.Lv));
  }

  protected override dataChanged(): void {
    const { descLb, head, item, labLv, imgRed } = this.ui, { Lv, Degree, Rare } = this.data, { hero } = this;
    // The bound is included: with Degree 30 a player at 30 has the slot open, at 29 not yet.
    // Before uiInfo is there, the degree counts as 0.
    const isOpen = (RelicModel.ins().uiInfo?.in_degree ?? 0) >= Degree;
    // A hero in the slot goes before the degree, so a filled slot is never drawn as locked.
    const state: State = hero ? 'have' : isOpen ? 'open' : 'unlock';
    this.state = state;
    imgRed.visible = state === 'open' && isSomebodyFree(Rare);
    if (hero) {
      head.data = hero;
      item.data = { data: lentWeapon(hero, Lv), index: EXCLUSIVE };
      labLv.text = StringUtils.format(Lang.LV3, Lv);
    } else descLb.runs = TextFlow(isOpen ? StringUtils.format(Lang.RELIC_EX_DESC, Lv) : StringUtils.format(Lang.RELIC_EX_DESC1, Degree));
  }

  private choose() {
    // The state set by dataChanged is the lock here: addGp stays touchable while it shows the
    // padlock, and the touch ends on this line.
    if (this.state !== 'unlock') Vopen('RelicTowerHeroSelectView', { rare: this.data.Rare, idx: this.slot });
  }
}

function isSomebodyFree(rare: number): boolean {
  // A hero placed in whichever slot is no longer free, so the red dot looks through the whole list
  // and not just this slot.
  const { towerExList } = RelicModel.ins(), isLent = (id: number) => towerExList.some(({ hero_id }) => hero_id === id);
  return HeroModel.ins().heroes.some(({ Id, Rare }) => Rare >= rare && !isLent(Id));
}
