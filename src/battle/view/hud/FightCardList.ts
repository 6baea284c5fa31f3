import { Group, Tween } from '../../../engine';
import type { EntityInfo } from '../../sim/entity/EntityInfo';
import { CARD_HEIGHT, CARD_STEP, CARD_WIDTH, LIST_WIDTH } from './FightCharacterSkin';
import { FightUICharItem } from './FightUICharItem';

/** New cards come from outside the screen. */
const OUTSIDE = 5 * CARD_STEP + CARD_WIDTH;
const SHIFT_MS = 500;

/** The cards of the player's heroes. When an assist takes a fallen one's place, his card goes and theirs comes. */
export class FightCardList extends Group {
  fightType = 0;
  private cards: FightUICharItem[] = [];

  /** Shows these in the middle. */
  show(infos: readonly EntityInfo[]): void {
    this.clear();
    const first = (LIST_WIDTH + CARD_STEP - CARD_WIDTH - CARD_STEP * infos.length) / 2;
    this.cards = infos.map((info, i) => this.deal(info, first + CARD_STEP * i));
  }

  private deal(info: EntityInfo, left: number): FightUICharItem {
    const card = new FightUICharItem();
    Object.assign(card, { fightType: this.fightType, x: left + CARD_WIDTH / 2, y: CARD_HEIGHT / 2, data: info });
    return this.add(card);
  }

  get all(): readonly FightUICharItem[] {
    return this.cards;
  }

  of(objectId: string): FightUICharItem | undefined {
    return this.cards.find(({ data }) => data._objectId === objectId);
  }

  tick(ms: number): void {
    const { cards } = this;
    for (let i = 0; i < cards.length; i++) cards[i]!.tick(ms);
  }

  /** An assist of the player's side is on the field. */
  join(info: EntityInfo): void {
    const own = this.of(info._objectId);
    if (own) {
      own.data = info;
      return;
    }
    const at = this.cards.findIndex(({ data }) => data._posId === info._posId);
    const [fallen] = at < 0 ? [] : this.cards.splice(at, 1);
    if (fallen) {
      Tween.of(fallen).to({ scale: 0.1, alpha: 0 }, SHIFT_MS, 'sineOut').call(() => this.remove(fallen));
    }
    this.cards.push(this.deal(info, OUTSIDE));
    this.cards.forEach((card, i) => {
      const x = CARD_STEP * i + CARD_WIDTH / 2;
      Tween.stop(card);
      if (card.x !== x) Tween.of(card).to({ x }, SHIFT_MS, 'sineOut');
    });
  }
}
