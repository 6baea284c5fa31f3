import { type Parts, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { BaseView } from '../../framework/view/BaseView';
import { HeroModel } from '../HeroModel';
import { ImmortalModel, type RuneSlot } from './ImmortalModel';
import { SLOTS } from './ranks';

const SIZE = 112;
const REACH = 184;
const FLASH = 300;

/** The first slot lies in the middle, the others around it. */
function placeOf(slot: number) {
  const angle = ((slot - 2) / (SLOTS - 1)) * 2 * Math.PI;
  const [x, y] = slot === 1 ? [0, 0] : [Math.sin(angle) * REACH, -Math.cos(angle) * REACH];
  return { x: x - SIZE / 2, y: y - SIZE / 2 };
}

const rune = (slot: number) =>
  ({ is: 'RuneSlotItem', ...placeOf(slot), data: { slot, isLit: false, isChosen: false } }) as const;

const skin = {
  self: { is: 'Self', width: 0, height: 0 },
  imgRing: { is: 'Picture', x: -260, y: -260, width: 520, height: 520, source: 'dengshen_ring_png', touchable: false },
  slot1: rune(1), slot2: rune(2), slot3: rune(3), slot4: rune(4), slot5: rune(5), slot6: rune(6), slot7: rune(7),
  grpEff: { is: 'Group' },
} satisfies Parts;

/** A page of runes: seven slots, of which one can be chosen. */
export class RunePageCom extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Shows the page that the model says. */
  refresh(): void {
    const { sellWenId, selRune, runeMap } = ImmortalModel.ins();
    const lit = runeMap[sellWenId ?? 0] ?? {};
    this.slots.forEach((item, i) => {
      const slot = i + 1;
      item.data = { slot, isLit: !!lit[slot], isChosen: selRune?.id === sellWenId && selRune?.slot === slot };
    });
  }

  /** A slot lights up. */
  playActive({ id, slot }: RuneSlot, heroId: number): void {
    const item = this.slots[slot - 1];
    if (!item || id !== ImmortalModel.ins().sellWenId || heroId !== HeroModel.ins().currentHeroInfo?.Id) return;
    playOnce(this.ui.grpEff, { dbName: 'tiandao_dianliang', x: item.x + SIZE / 2, y: item.y + SIZE / 2, scale: 1.3 });
    Tween.of(item).set({ alpha: 0.2 }).to({ alpha: 1 }, FLASH);
  }

  protected override addEvents(): void {
    for (const item of this.slots) this.addTouchEvent(item, () => this.choose(item.data.slot, item.data.isLit));
  }

  private choose(slot: number, isOpen: boolean) {
    const model = ImmortalModel.ins();
    if (model.sellWenId) model.postSellectRune({ id: model.sellWenId, slot, isOpen });
  }

  private get slots() {
    const { slot1, slot2, slot3, slot4, slot5, slot6, slot7 } = this.ui;
    return [slot1, slot2, slot3, slot4, slot5, slot6, slot7];
  }
}
