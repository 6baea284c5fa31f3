import type { gold_badge } from '../../../build/types/messages';
import type { GoldBadgeGrade, GoldBadgeInfo, GoldBadgeStar } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { RES_DIR_BADGE_ICON_BIG } from '../../framework/util/resDirs';
import type { Attrs } from '../../records/HeroItemInfo';

export type BadgeRecord = gold_badge.Badge;

/** Whose badge is shown: the player's, another player's, or one as good as it can become. */
export const BadgeShowType = { own: 0, other: 1, preview: 2 } as const;
export type BadgeShowType = (typeof BadgeShowType)[keyof typeof BadgeShowType];

const last = (rows: object) => Math.max(0, ...Object.keys(rows).map(Number));

/** A badge, owned or only looked at. */
export class BadgeInfo {
  badgeNo = 0;
  /** None where it isn't owned. */
  data: BadgeRecord | undefined;
  /** What it was before the last change. */
  oldData: BadgeRecord | undefined;
  oldAttr: Attrs = {};
  /** What it is worth since. */
  oldScore = 0;

  constructor(record?: BadgeRecord) {
    if (record) this.init(record.badge_no, record);
  }

  /** Makes it another badge; without a record one that isn't owned. */
  init(badgeNo: number, record?: BadgeRecord): this {
    this.badgeNo = badgeNo;
    this.data = this.oldData = record;
    this.oldAttr = record?.attr_info ?? {};
    this.oldScore = record?.appreisal ?? 0;
    return this;
  }

  /** The server tells it anew. */
  update(record: BadgeRecord): void {
    this.oldData = this.data ?? record;
    this.oldAttr = this.oldData.attr_info;
    this.data = record;
    this.oldScore = record.appreisal;
  }

  get cfg(): GoldBadgeInfo {
    return Conf.GoldBadgeInfo[this.badgeNo]!;
  }

  get icon(): string {
    return `${RES_DIR_BADGE_ICON_BIG}${this.cfg.icon}.png`;
  }

  get typeImg(): string {
    return `img_bowuzhi_${this.cfg.BadgeType}_png`;
  }

  get lv(): number {
    return this.data?.grade ?? 0;
  }

  get star(): number {
    return this.data?.star ?? 0;
  }

  get lvMax(): number {
    return last(this.getLvCfg);
  }

  get starMax(): number {
    return last(this.getStarCfg);
  }

  /** How high its level can rise with the stars that it has. */
  get lvCap(): number {
    return this.getStarCfg[this.star]?.MaxGrade ?? 0;
  }

  /** By level. */
  get getLvCfg(): Readonly<Record<number, GoldBadgeGrade>> {
    return Conf.GoldBadgeGrade[this.cfg.BadgeType] ?? {};
  }

  /** By star. */
  get getStarCfg(): Readonly<Record<number, GoldBadgeStar>> {
    return Conf.GoldBadgeStar[this.cfg.BadgeType] ?? {};
  }
}
