/*
 * Asks whether the awakening of the old piece should go to the new one. The caller hands over both
 * pieces and the kind of exchange, which picks the question and the button's label. Both buttons
 * close the window, but only the golden one sends a request first.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { onPaper } from '../../ui/kit/look';
import { eAwaExType, HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { iconOf } from './iconOf';

const name = { is: 'Label', ...onPaper.strong, top: 210, alignX: 'middle' } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 450, title: '装备觉醒', parts: {
      itemOld: { is: 'BasePropItemBig', midX: -140, top: 84 },
      imgBecomes: { is: 'Picture', midX: 0, top: 124, source: 'kit/becomes' },
      itemNew: { is: 'BasePropItemBig', midX: 140, top: 84 },
      labOld: { ...name, midX: -140 },
      labNew: { ...name, midX: 140 },
      labText: { is: 'Label', ...onPaper.body, midX: 0, top: 266, width: 500, alignX: 'middle' },
      btnKeep: { is: 'BlueButton', midX: -130, bottom: 34, label: '保 留' },
      btnDo: { is: 'GoldButton', midX: 130, bottom: 34 },
    },
  },
} satisfies Parts;

/**
 * For each kind, the button's label comes first and the question second, the order in which open
 * unpacks them. A kind missing here would make that unpacking throw.
 */
const words = {
  [eAwaExType.jicheng]: ['继 承', '是否由新装备继承觉醒等级？'],
  [eAwaExType.zhuanhuan]: ['转 换', '是否与新装备互换觉醒等级？'],
} as const;

/** An awakened piece came off for a better one: its awakening can move there. */
export class EquipAwaExchangeView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override open(old: BagItemInfo, piece: BagItemInfo, kind: number, _reply?: object): void {
    super.open();
    const { itemOld, itemNew, labOld, labNew, labText, btnDo, btnKeep } = this.ui;
    [itemOld.data, itemNew.data] = [iconOf(old), iconOf(piece)];
    // A piece without an awakening is shown as level 0.
    [labOld.text, labNew.text] = [`${old.AwakeLv ?? 0}级`, `${piece.AwakeLv ?? 0}级`];
    [btnDo.label, labText.text] = words[kind as keyof typeof words];
    // Kept from the moment of opening, so the request names this hero even if another one is
    // selected before the press.
    const heroId = HeroModel.ins().currentHeroId;
    this.addTouchEvent(btnKeep, this.closeSelf);
    this.addTouchEvent(btnDo, () => {
      HeroCtrl.ins().sendInheritEquip(heroId, old.Id, piece.Id);
      this.closeSelf();
    });
  }
}
