/*
 * Turns the name of a scene into a place to paint and a light to paint it in. A numbered battle
 * ground goes by its number through FIELDS; any other name is held against the patterns of SPOTS
 * from top to bottom, and one that fits nowhere gets a guessed place. The result is a pair whose
 * second half may be undefined, which leaves the light to whoever draws the place. Both tables are
 * only read, so what varies comes from the pen that is passed in.
 */
import type { Pen } from '../Pen';
import type { AirName } from './airs';
import { type PlaceName, placeNames } from './places';

/**
 * The place comes first and is required; the lights after it may be none, one or several. Both
 * tables share this shape, so placeOf can take them apart in the same way.
 */
type Spot = readonly [place: PlaceName, ...airs: AirName[]];

/** Where teams meet, by the number of the ground. */
const FIELDS: readonly Spot[] = [
  ['field', 'day'], ['bamboo', 'forest'], ['harbour', 'dawn'], ['ruins', 'desert'], ['deck', 'evening'], ['snowPass', 'ice'], ['garden', 'dawn'],
  ['volcano', 'fire'], ['field', 'evening'], ['seaBed', 'day'], ['nightMarket', 'night'], ['dungeon', 'violet'], ['ruins', 'violet'], ['deck', 'day'],
  ['arena', 'dawn'], ['field', 'forest'], ['snowPass', 'evening'], ['harbour', 'evening'],
];

/**
 * Spread into the rows of SPOTS that lie by the water or on a ship, so one change here reaches
 * them all.
 */
const SHORE = ['dawn', 'evening', 'day'] as const;
const LAMPS = ['evening', 'forest', 'ice', 'fire', 'violet'] as const;

/**
 * What a name says of the place, by modes and in plain words; the first that fits counts. Where several lights suit it,
 * the name throws one.
 */
const SPOTS: readonly (readonly [RegExp, ...Spot])[] = [
  [/denglu|login|loading|start/, 'gate', 'evening'],
  [/spirit_bg_0/, 'bamboo', 'forest'], [/spirit_bg_[23]/, 'garden', 'violet', 'night'], [/spirit_bg_4/, 'library', 'fire'], [/spirit_bg_5/, 'backdrop', 'night'],
  [/shenyin1|dengshen_feisheng/, 'backdrop', 'night'], [/shenyin2/, 'backdrop', 'violet'], [/shenyin3/, 'backdrop', 'ice'], [/shenyin4/, 'backdrop', 'fire'],
  // In plain words
  [/harbour|\bport\b|gangkou|matou/, 'harbour', ...SHORE],
  [/deck|jiaban/, 'deck', ...SHORE],
  [/snow|xueshan/, 'snowPass', 'ice', 'evening'],
  [/volcano|huoshan/, 'volcano', 'fire'],
  [/bamboo|zhulin/, 'bamboo', 'forest'],
  [/ruin|feixu|yiji/, 'ruins', 'desert', 'evening', 'day'],
  [/seabed|haidi|ocean/, 'seaBed', 'day'],
  [/market|yeshi/, 'nightMarket', 'night'],
  [/library|cangshu/, 'library', 'fire'],
  [/vault|baoku/, 'vault', 'evening'],
  [/forge|duanzao|tiejiang/, 'forge', 'fire'],
  [/garden|huayuan/, 'garden', 'dawn', 'day'],
  // What is bought, won and kept
  [/xinyuan|wish|xuyuan|bless|zhufu/, 'garden', 'night', 'violet'],
  [/shop|shangdian|shangcheng|auction|paimai|huodong|festival|xinchun|xczl|capsule|niudan|puzzle|pintu|game|youxi/, 'nightMarket', 'night'],
  [/bag|beibao|treasure|baozang|xunbao|fuli|welfare|recharge|chongzhi|\bvip|fund|gift|libao|order|zhanling|lucky|card|yueka/, 'vault', ...LAMPS],
  // What makes heroes stronger
  [/equip|zhuangbei|weapon|shenbing|source|yuanjia|jade|qianghua|chuancheng/, 'forge', ...LAMPS],
  [/magic|fabao|rune|shentong|book|tujian|atlas|plot|story|juqing|mail|youjian|task|renwu/, 'library', ...LAMPS],
  [/universe|soul|hunpo|star_|stellar|xingyu|disk/, 'backdrop', 'night', 'violet', 'ice'],
  [/dengshen|godcome|god_?star|ascension|mingyun|fate|destiny|holy|shenwu|temple|brave|yongzhe/, 'ruins', 'violet', 'dawn'],
  [/spirit|lingchong|\belf|\bpet|assist|zhuzhan/, 'bamboo', 'forest'],
  [/favor|haogan|relation|friend|haoyou|chat|liaotian|sign_?in|qiandao|tree|fashion|shizhuang/, 'garden', 'dawn', 'day'],
  [/yxhg|playback|qiansan|mercenary|yongbing|bounty|xuanshang/, 'harbour', ...SHORE],
  // Where one fights
  [/boss|shouling|crack|liefeng|legion|juntuan/, 'volcano', 'fire'],
  [/peak|dianfeng|foreign|yiyu|zhizun|cloud_?top/, 'snowPass', 'ice', 'dawn'],
  [/jingji|arena|zhengba|champion|sjzd|duel|pvp|league|appoint/, 'arena', 'dawn', 'evening', 'day'],
  [/relic|shengwu/, 'ruins', 'desert', 'evening'],
  [/migong|maze|dungeon|shenyuan|ydmj|shilian|endless|wujin|tower|\bta\b|\bore|kuang/, 'dungeon', 'violet', 'night', 'forest'],
  [/dream|xianjing|dragon|longgong|fishing|diaoyu/, 'seaBed', 'day'],
  [/zhaohuan|zhanhuan|tavern|jiuguan|lottery|guild|zhanmeng|bangpai|hall|feast|badge|monument|xunzhang|paihang/, 'hall', 'evening', 'forest', 'violet'],
  [/expedition|yuanzheng|hanghai|hook|guaji|campaign|zhanyi/, 'deck', ...SHORE],
  [/ditu|world|adventure|maoxian|chapter|monopoly|guanka|ectyp|realm/, 'chart', 'day', 'dawn', 'desert'],
  [/zhucheng|airship|city|main|sky/, 'skyIsles', 'evening'],
  [/fight|zhandou|battle|map|idle/, 'field', 'day', 'dawn', 'forest'],
  [/hero|skin|paint|yingxiong|details|\bbase|common/, 'backdrop', 'evening', 'violet', 'night', 'ice', 'forest'],
];

/** The place and the light that belong to the name of a scene. */
export function placeOf(pen: Pen, name: string): readonly [PlaceName, AirName | undefined] {
  // Takes the first run of digits after the folder, whatever stands before it: 'fight/map/bg_12'
  // and 'fight/idle_map/12' both give '12'. A name without such digits gives undefined and goes on
  // to SPOTS.
  const ground = /fight\/(?:idle_)?map\/\D*(\d+)/.exec(name)?.[1];
  // Numbers count from one and wrap around the 18 rows: 1 gives (1 + 17) % 18 = 0, the first row,
  // 18 gives the last, and 19 the first again. Adding the length before taking one away keeps 0
  // from becoming -1; it lands on the last row.
  const field = ground === undefined ? undefined : FIELDS[(Number(ground) + FIELDS.length - 1) % FIELDS.length];
  // The order of SPOTS decides when several patterns fit: 'dragon_boss' becomes a volcano because
  // the row with 'boss' stands above the one with 'dragon'. Keep narrow patterns above broad ones.
  // slice(1) drops the pattern, which leaves a Spot.
  const [place, ...airs] = field ?? SPOTS.find(([word]) => word.test(name))?.slice(1) as Spot | undefined ?? [pen.guess(placeNames)];
  // A guessed place brings no lights, so undefined goes out instead of a pick from an empty list.
  return [place, airs.length ? pen.dice.pick(airs) : undefined];
}
