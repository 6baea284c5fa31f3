import type { sent } from '../../../build/types/messages';
import { deal } from '../../../sandbox/battle/modes';
import { tables } from '../../../sandbox/data';
import { typesOf } from '../../../sandbox/guild/relic/own';
import { WAR } from '../../../sandbox/guild/relic/season';
import { STARS } from '../../../sandbox/guild/relic/war';
import { nearest } from '../island';
import type { Life } from '../Life';

/** Types of fights. */
const [TRIAL, ISLAND, BOUNTY] = [6, 35, 36];
const TOWER_OF_ISLAND = 4;
/** The strongholds of the others. */
const FOE = 1;
/** The donation that costs gold. */
const GOLD = 1;
const FEAST_TASKS = [70, 71];
/** A feast of his guild alone, and one with those of other servers: its questions, and the pack that costs nothing. */
const FEASTS = [
  { main: 2516, submit: 2514, levels: 2512, gifts: 2513, buy: 2524, pack: 1, foods: 'FeastFood', rules: 'GluttonFeastBase' },
  { main: 2575, submit: 2572, levels: 2577, gifts: 2568, buy: 2581, pack: 5, foods: 'CFeastFood', rules: 'CGluttonFeastBase' },
] as const;

/** What he does with his guild. */
class Guild {
  constructor(private readonly life: Life) {}

  /** Some of it has its hours: he looks whenever he comes. */
  all(): void {
    const { life } = this;
    if (!life.number('ClubId') && !life.ask('guild', 91)) return;
    life.ask('guild', 77, { dType: GOLD });
    while (life.fight('guild bounty', BOUNTY) !== undefined);
    for (const bossId of Object.keys(tables.ClubHuntBossCnf).reverse()) {
      while (life.fight('guild trial', TRIAL, { bossId: Number(bossId) }) !== undefined);
    }
    this.war();
    this.island();
    this.ships();
    for (const feast of FEASTS) this.feast(feast);
    this.learn();
  }

  /** He attacks the weakest who still holds a stronghold, or else a ruin. */
  private war() {
    const { life } = this, source = 'relic war', types = typesOf(life.player);
    for (;;) {
      const map: sent.cclubleague.S2c_comm_battle_ui = life.ask(source, 755, { comm_type: FOE }), { point_info: points = [] } = map;
      if (`${map.is_act}` !== WAR || !points.length || map.battle_cnt >= map.all_cnt) return;
      const isRuin = ({ star_cnt }: (typeof points)[0]) => Number(star_cnt === STARS);
      const [weakest] = points.sort((a, b) => isRuin(a) - isRuin(b) || a.role.score - b.role.score);
      const teams = deal(life.player, types.length).map((team, i) => ({ ...team, battle_type: types[i]! }));
      life.ask(source, 846, { more_foramtion: teams });
      if (!life.ask(source, 2615, { uid: weakest!.role.uid })) return;
    }
  }

  /** He goes to whom is nearest on the island, and spends his coins. Towers want a window of their own. */
  private island() {
    const { life } = this, source = 'island', beaten = new Set<number>();
    life.ask(source, 4184);
    for (let map = life.ask(source, 4180); map; map = life.ask(source, 4180)) {
      const wanted = map.elements.filter(({ id, no }: { id: number; no: number }) => {
        return !beaten.has(id) && tables.ClubriskElementRmData[no]!.Type !== TOWER_OF_ISLAND;
      });
      const next = nearest(map, wanted.map(({ id }: { id: number }) => id));
      if (!next || next.way.length > map.points || (next.way.length && !life.ask(source, 4181, { way: next.way }))) break;
      if (!life.ask(source, 4183, next.at) && !life.fight(source, ISLAND, next.at)) beaten.add(next.id);
    }
    for (const id of Object.keys(tables.ClubriskShopData)) life.ask(source, 4186, { itemIdx: Number(id), buy_num: 1 });
  }

  /** The ships of other legions, weak parts first, and what their coins buy. */
  private ships() {
    const { life } = this, source = 'ships', types = [146, 147, 148], shop_no = 1032;
    for (let info = life.ask(source, 4205); info?.is_open && info.left_cnt; info = life.ask(source, 4205)) {
      const parts = info.ships.flatMap(({ shipId, equips }: sent.legionwar.Ship) => equips!.map((one) => ({ shipId, ...one })));
      const aim = parts.find(({ hp }: sent.legionwar.Equip) => hp);
      const more_foramtion = deal(life.player, types.length).map((team, i) => ({ battle_type: types[i]!, ...team }));
      if (!aim || !life.ask(source, 4206, { shipId: aim.shipId, equipId: aim.equipId, more_foramtion })) break;
    }
    const goods = life.ask(source, 133, { shop_no })?.ilist ?? [];
    for (const { idx, item_no } of goods) life.ask(source, 135, { shop_no, idx, cnt: 1, item_no });
  }

  /** He puts into the pot what its tasks bring, and takes what it pays. */
  private feast({ main, submit, levels, gifts, buy, pack, foods, rules }: (typeof FEASTS)[number]) {
    const { life } = this, source = 'feast', { bag } = life.state, pot = life.ask(source, main);
    if (!pot) return;
    life.ask(source, buy, { id: pack });
    for (const type of FEAST_TASKS) life.ask(source, 2037, { type });
    let left = tables[rules].DailyLimitExp - pot.day_exp;
    for (const [no, { ItemNo, Exp }] of Object.entries(tables[foods]).reverse()) {
      const owned = bag.items.reduce((sum, one) => sum + (one.ItemNo === ItemNo ? one.Amount : 0), 0);
      const count = Math.min(owned, Math.floor(left / Exp));
      if (count && life.ask(source, submit, { foods: [{ foodNo: Number(no), count }] })) left -= count * Exp;
    }
    for (const id of [levels, gifts]) life.ask(source, id, { no: 0 });
  }

  /** The skills of the careers that fight for him. */
  private learn() {
    const careers = new Set(this.life.team.map(({ HeroNo }) => tables.HeroData[HeroNo]!.Career));
    for (const career of careers) while (this.life.ask('guild skills', 656, { career }));
  }
}

export default function guild(life: Life): void {
  new Guild(life).all();
}
