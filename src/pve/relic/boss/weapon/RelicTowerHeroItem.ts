/*
 * Draws one hero in the choice for a weapon slot, with his weapon at the level that the slot
 * gives, and sends the choice. The slot is not part of the row's data: it is read from the static
 * idx of RelicTowerHeroSelectView, which that window sets before it fills its list. One touch
 * either puts the hero in the slot or takes him out, and then closes the window.
 */
import type { Parts } from '../../../../engine';
import { Conf } from '../../../../framework/config/Conf';
import { Lang } from '../../../../framework/config/Lang';
import { BaseItemRender } from '../../../../framework/view/BaseItemRender';
import { Vclose } from '../../../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../../../records/HeroItemInfo';
import { onPaper, rowBack, small } from '../../../../ui/kit/look';
import { RelicCtrl } from '../../RelicCtrl';
import { RelicModel } from '../../RelicModel';
import { lentWeapon, showWeapon } from './lentWeapon';
import { EXCLUSIVE } from './RElicTowerExItem';
import { RelicTowerHeroSelectView } from './RelicTowerHeroSelectView';

const RelicTowerHeroItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 126 },
  imgBack: rowBack,
  head: { is: 'AvatarItemView', left: 16, midY: 0, scale: 0.9, touchable: false },
  outImg: { is: 'Badge', left: 10, top: 6, colour: 'green', text: '已上阵' },
  labName: { is: 'Label', ...onPaper.heading, left: 128, midY: 0 },
  item: { is: 'RElicTowerExItem', right: 190, midY: 0, scale: 0.9 },
  /** Its two looks. */
  btnTake: { is: 'BlueButton', ...small, right: 18, midY: 0, label: '卸下' },
  changeBtn: { is: 'GoldButton', ...small, right: 18, midY: 0 },
} satisfies Parts;

/** A hero who can have a stronger weapon in the relic tower. */
export class RelicTowerHeroItem extends BaseItemRender<HeroItemInfo, typeof RelicTowerHeroItemSkin> {
  static override skin: object = RelicTowerHeroItemSkin;

  private get held(): number | undefined {
    // Undefined while the slot has no entry; the button's label and the request in change both
    // depend on it.
    return RelicModel.ins().towerExDic[RelicTowerHeroSelectView.idx]?.hero_id;
  }

  private get level(): number {
    // The config is keyed by slot number, the same key as in towerExDic. A slot without a row
    // gives level 0.
    return Conf.JetExWeapons[RelicTowerHeroSelectView.idx]?.Lv ?? 0;
  }

  protected override addEvents(): void {
    const { btnTake, changeBtn, item } = this.ui;
    for (const button of [btnTake, changeBtn]) this.addTouchEvent(button, () => this.change());
    this.addTouchEvent(item, () => showWeapon(this.data, this.level));
  }

  protected override dataChanged(): void {
    const { head, outImg, labName, item, btnTake, changeBtn } = this.ui, { data: hero, held } = this, isOwn = held === hero.Id;
    head.data = hero;
    outImg.visible = !!RelicModel.ins().owarDic[hero.Id];
    labName.text = hero.config?.Name ?? '';
    item.data = { data: lentWeapon(hero, this.level), index: EXCLUSIVE };
    // Both buttons lie on the same spot, so just one may be visible: take off for the hero in the
    // slot, the other for the rest.
    btnTake.visible = isOwn;
    btnTake.label = Lang.DEMOUNT;
    changeBtn.visible = !isOwn;
    // The label tells whether somebody would be replaced: change when the slot is held by another
    // hero, select when it is empty.
    changeBtn.label = held ? Lang.LOTTERY_CHANGE : Lang.SELECT;
  }

  private change() {
    const { idx: slot } = RelicTowerHeroSelectView, { Id: hero_id } = this.data;
    // A request without hero_id empties the slot. If hero 7 is in slot 2, a touch on his row sends
    // slot 2 alone, and a touch on hero 9 sends slot 2 with hero_id 9.
    RelicCtrl.ins().sendTrialExclusive(this.held === hero_id ? { slot } : { slot, hero_id });
    Vclose(RelicTowerHeroSelectView);
  }
}
