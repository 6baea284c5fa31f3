import type { SkillShow } from '../../../../build/types/tables';
import type { BaseEntity } from '../entity/BaseEntity';
import { type ShowEffect, SkillConfig, SNo } from '../rows/SkillConfig';
import type { SkillRow } from '../rows/SkillRow';

const none: readonly ShowEffect[] = [];

/** A skill in the hands of one fighter: what the tables say of it, and how it looks on him. */
export class SkillConf {
  /** Without it the skill is never cast. */
  readonly _skillShowJson: SkillShow | undefined;
  /** The effects of the cast as they begin: those that cover the screen first. */
  readonly attack: readonly ShowEffect[];
  /** It changes where stacks of a buff add hits. */
  _hitPointCnt: number;
  /** The rage that each target gains at each hit point. */
  readonly _hitRageAdd: number;
  readonly ackType: number;

  constructor(entity: BaseEntity, readonly row: SkillRow, readonly _skillType: number) {
    const show = (this._skillShowJson = SkillConfig.find(row.conf.ShowConf + SNo(entity.info._fashionNo))
      ?? SkillConfig.find(row.conf.ShowConf));
    const attack = show?.attack ?? none;
    this.attack = attack.slice().sort((a, b) => Number(!!b.isScreen) - Number(!!a.isScreen));
    this._hitPointCnt = row.hitCount || entity.timer?.getHitEventCnt(show?.name ?? '') || 0;
    this._hitRageAdd = this._hitPointCnt ? Math.floor((row.conf.RageBehit ?? 0) / this._hitPointCnt) : 0;
    this.ackType = row.conf.AckType ?? 0;
  }
}
