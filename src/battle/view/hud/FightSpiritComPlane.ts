/*
 * Shows a side's soul fire and four places for spirits, and passes the state of the battle on to
 * them. Call init first: it finds the items, puts them in order and gives them their manager.
 * Until then the list of items is empty, so data, tick and onRunElfSkill do nothing. Afterwards
 * data brings new rows and tick moves the light of a cast along.
 */
import { type Parts, Widget } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { onPicture } from '../../../ui/kit/look';
import type { ElfSlot } from '../../sim/elf/ElfSide';
import type { FightElfMgr } from '../../sim/elf/FightElfMgr';
import { type FightSpiritItem, SLOT_SIZE } from './FightSpiritItem';

/**
 * Fire 46, a gap of 2, four slots of 48 and three gaps of 4 make 252; the last 2 stay free.
 */
const WIDTH = 254;
const FIRE = 46;
const SLOTS = [0, 1, 2, 3];
const slot = (i: number) => ({ is: 'FightSpiritItem', x: FIRE + 2 + i * (SLOT_SIZE + 4), y: 0 }) as const;

const FightSpirtComPlaneSkin = {
  self: { is: 'Self', width: WIDTH, height: SLOT_SIZE, childrenTouchable: false },
  gpFire: { is: 'Group', x: 0, y: 0, width: FIRE, height: SLOT_SIZE, parts: {
    gpSellMc: { is: 'Group', x: FIRE / 2, y: SLOT_SIZE / 2, width: 0, height: 0 },
    lblCnt: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: -4 },
  } },
  elfItem0: slot(0),
  elfItem1: slot(1),
  elfItem2: slot(2),
  elfItem3: slot(3),
} satisfies Parts;

/** The spirits of a side, and the soul fire that their casts take. */
export class FightSpiritComPlane extends Widget<typeof FightSpirtComPlaneSkin> {
  static override skin: object = FightSpirtComPlaneSkin;
  enty: BaseUIEntity | null = null;
  private items: readonly FightSpiritItem[] = [];
  /**
   * No real count, so the first one is written even if it is 0.
   */
  private soulFire = -1;

  /** The fire of the enemy's side lies at the other end. */
  init(elfMgr: FightElfMgr, isMonster: boolean): void {
    const { gpFire, gpSellMc } = this.ui, rows = elfMgr.getElfInfo(isMonster);
    this.visible = rows.some(({ itemNo }) => itemNo);
    // The names must match the elfItem parts of the skin.
    this.items = SLOTS.map((i) => this.part<FightSpiritItem>(`elfItem${i}`)!);
    gpFire.x = isMonster ? WIDTH - FIRE : 0;
    this.items.forEach((item, i) => {
      const x = i * (SLOT_SIZE + 4);
      // For the enemy slot 0 lies at 254 - 46 - 2 - 48 = 158, next to the fire at 208, and slot 3
      // at 2. For the player they run from 48 to 204.
      item.x = isMonster ? WIDTH - FIRE - 2 - SLOT_SIZE - x : FIRE + 2 + x;
      item.init(rows[i], isMonster);
      item.elfMgr = elfMgr;
    });
    // Without this, a second init would put another flame over the first.
    gpSellMc.clear();
    this.enty = createDB({ dbName: 'cwzd_huo', invisibleClean: false }, 0, 0, gpSellMc);
  }

  setSoulFire(count: number): void {
    if (count !== this.soulFire) this.ui.lblCnt.text = `${(this.soulFire = count)}`;
  }

  set data(rows: readonly ElfSlot[]) {
    const { items } = this;
    for (let i = 0; i < items.length; i++) items[i]!.data = rows[i];
  }

  onRunElfSkill(posId: number, isRun: boolean): void {
    // Places count from 1, items from 0. A place outside the list is passed over.
    this.items[posId - 1]?.onRunElfSkill(isRun);
  }

  tick(ms: number): void {
    const { items } = this;
    for (let i = 0; i < items.length; i++) items[i]!.tickElfSkill(ms);
  }
}
