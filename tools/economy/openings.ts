import { tables } from '../../sandbox/data';
import { serverDay } from '../../sandbox/login/calendar';
import { openFunctions } from '../../sandbox/main/functions';
import { Func } from '../../src/gate/Func';
import type { Life } from './Life';

/** So much that is new is enough for a day. */
export const ENOUGH = 3;
/** Each page of it is a window of its own. */
const MANY = 'WelfareView';
const FASTER_BATTLES = 1119;
/** They belong to what is there already, make it easier or lead to it, and want no attention. */
const COMFORTS: readonly number[] = [
  FASTER_BATTLES, Func.SKIP_BATTLE, Func.BATTLE_BUFFS, Func.EFFECT_SWITCHES, Func.AUTO_ACCEPT, Func.QUICK_BUY, Func.HERO_ONE_KEY_RARE,
  Func.HIDE_EQUIP_RED, Func.LAY_OFF, Func.HERO_RESET, Func.GO_BACK, Func.HANDBOOK, Func.HERO_STORY, Func.THEMES, Func.ORE_SHOP,
  Func.EXPEDITION_SHOP, Func.WORLD_TEAM, Func.ASCENSION, Func.RELIC_BLESSING, Func.ONE_KEY_SYNC,
];

/** What opens to a player on the days of his life: each window counts once, with all its pages. */
export class Openings {
  /** By the day, what he calls it. */
  readonly days = new Map<number, string[]>();
  private readonly had: Set<string>;

  /** What is there from the beginning is nothing new. */
  constructor(private readonly life: Life) {
    this.had = new Set(this.windows().map(({ window }) => window));
  }

  look(): void {
    const day = serverDay(this.life.world);
    for (const { window, name } of this.windows()) {
      if (this.had.has(window)) continue;
      this.had.add(window);
      this.days.set(day, [...(this.days.get(day) ?? []), name]);
    }
  }

  private windows() {
    return openFunctions(this.life.player).filter((no) => !COMFORTS.includes(no)).map((no) => {
      const { ViewName = `${no}`, ViewParams = [], Info } = tables.ActivateData[no]!;
      return { window: ViewName === MANY ? `${MANY} ${ViewParams.slice(0, 2)}` : ViewName, name: Info.replace(/^.*开启|\n.*$/g, '') };
    });
  }
}
