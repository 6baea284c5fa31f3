import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { call } from '../../framework/event/features';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { extendOf } from './itemExtend';
import { ItemKind, ItemSubKind } from '../../records/itemKinds';

/** What an icon says of an item besides its picture, its rank and its count. */
export interface ItemMarks {
  stars?: number;
  /** How many more it can reach. */
  darkStars?: number;
  /** How far it was strengthened or refined. */
  level?: number;
  /** The step of its kind, "5阶". */
  grade?: string;
  /** The picture in its upper left corner. */
  corner?: string;
  /** How long it lasts or what it yields, as styled text. */
  time?: string;
  awake?: number;
  /** Has the spirit a skill that wakes up? */
  spirit?: boolean;
}

export function marksOf(info: PropItemInfo, row: ItemData): ItemMarks {
  const marks = byKind(info, row);
  const time = timeOf(info, row);
  if (time) marks.time = time;
  if (info.AwakeLv && row.Kind !== ItemKind.SEAL) marks.awake = info.AwakeLv;
  if (Conf.ElfTreesInfo[info.ItemNo]?.AwakenSkill?.length) marks.spirit = true;
  return marks;
}

function byKind(info: PropItemInfo, { Kind, SubKind, Star = 0 }: ItemData): ItemMarks {
  const { Star: own = 0, Streng = 0, RefineGrade = 0, DestinyInfo } = info;
  if (SubKind === ItemSubKind.HOLY) return { level: RefineGrade, stars: Streng };
  if (SubKind >= ItemSubKind.ELF_FIRST && SubKind <= ItemSubKind.ELF_LAST) return { stars: Star + Streng };
  if (SubKind === ItemSubKind.STAR_STONE) return { stars: own || Star };
  switch (Kind) {
    case ItemKind.STONE:
      return { stars: own || Star, corner: call('MYZLHelp.circleTag', SubKind) };
    case ItemKind.HOLY_DRESS:
      return { level: Streng, corner: Star ? call('GodEquipHelp.getSuitIcon', Star) : undefined };
    case ItemKind.GRID:
      return { level: Streng };
    // Everybody has the first level.
    case ItemKind.SOUL:
      return { level: Streng > 1 ? Streng : 0 };
    case ItemKind.SEAL:
      return Star ? { grade: StringUtils.format(Lang.SEAL_TIPS46, Star) } : {};
    case ItemKind.CHIP:
      // huhuan_{1301..1306}_png
      return { corner: `huhuan_${SubKind}_png` };
    case ItemKind.FASHION:
      return { corner: 'icon_shizhuang_png' };
    case ItemKind.DESTINY: {
      const stars = DestinyInfo?.DestinyStar ?? own;
      return { stars, darkStars: Math.max(0, (call('DestinyHelper.getMaxStar', info.ItemNo) ?? 0) - stars) };
    }
    case ItemKind.SPIRIT:
    case ItemKind.MAGIC:
      return { stars: own };
    default:
      return { stars: Star };
  }
}

/** The last of these that an item has. */
function timeOf({ extend }: PropItemInfo, { RelaKey, Rare }: ItemData): string | undefined {
  if (extendOf(extend)?.showRate) return Lang.RATEGET;
  if (extend === 'showExtend') return Lang.EWAI;
  if (extend === 'showRare') return Lang.RATE;
  if (RelaKey?.RewardDes) return RelaKey.RewardDes;
  const seconds = RelaKey?.Rewardtime ? Conf.ItemHookData[Rare]?.Time : RelaKey?.LimitTime;
  return seconds ? DateUtils.getFormatBySecond10(seconds) : undefined;
}
