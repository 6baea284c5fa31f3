import type { fatetemple } from '../../../build/types/messages';
import type { HeroSkillDes } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { utilHooks } from '../../framework/util/utilHooks';

/** A temple, and when it closes. */
export interface Temple extends fatetemple.Temple {
  readonly end: number;
}

/** The fate temples. */
export class FateTempleModel extends BaseModel {
  temples: readonly Temple[] = [];
  /** What the server has said last of a temple; the challenges are those of all together. */
  templeInfo: fatetemple.S2c_info = { temple: 0, maxLevel: 0, battleTimes: 0, privTimes: 0, levels: [] };
  private readonly levels = new Map<number, fatetemple.S2c_info>();

  /** What players read of these skills; those without words are left out. */
  getSkillCfgs(skills: readonly number[]): HeroSkillDes[] {
    return skills.flatMap((skill) => Conf.HeroSkillDes[skill] ?? []);
  }

  setTemples(temples: readonly fatetemple.Temple[] = []): void {
    const now = utilHooks.serverTime();
    this.temples = temples.map((temple) => ({ ...temple, end: now + temple.time }));
    this.dispatch('FateTemple_OVER_INFO', { list: temples });
  }

  setInfo(reply: fatetemple.S2c_info): void {
    const info = { ...reply, levels: (reply.levels ?? []).toSorted((a, b) => a.level - b.level) };
    this.templeInfo = info;
    this.levels.set(info.temple, info);
    this.dispatch('FateTemple_INFO', info);
  }

  infoOf(temple: number): fatetemple.S2c_info | undefined {
    return this.levels.get(temple);
  }

  /** The highest level that the player has passed in any of them. */
  getTempleLayer(): number {
    return Math.max(0, ...this.temples.map(({ layer }) => layer));
  }

  /** Does a box wait in that temple? */
  getRedPointTodayBox(temple: number): boolean {
    return this.temples.some((one) => one.temple === temple && one.today_box === 1);
  }

  /** Tells whoever shows the boxes what was in them. */
  boxesOpened(opened: fatetemple.S2c_open_boxes): void {
    this.dispatch('FATETEMPLE_BOXS_OPEN_SUC', opened);
  }

  /** The same of those that waited in a temple. */
  @post
  postTodayBox(opened: fatetemple.S2c_open_boxes) {
    return opened;
  }

  @post
  postPasses(passes: fatetemple.S2c_passes) {
    return passes;
  }

  @post
  postRecords(records: fatetemple.S2c_records) {
    return records;
  }

  @post
  postPlayers(players: readonly fatetemple.Record[]) {
    return players;
  }
}
