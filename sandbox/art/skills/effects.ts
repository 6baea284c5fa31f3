/*
 * Pairs words, Chinese or in Latin letters, with a sign or a form and its colours. `skill.ts`
 * searches from the top and takes the first entry whose pattern fits and whose sign its family has
 * not used, so the order is the priority: striking events stand before weapons, and plain damage
 * near the end. Patterns return lower down with other signs, for a second skill with the same
 * words. When a known skill finds no fit, `spare` is gone through by free signs alone, without
 * asking its patterns.
 */
import type { Colour } from '../colours';
import { type FormName, formOf } from '../items/forms';
import type { Pen } from '../Pen';
import { drawSign, type SignName } from './signs';

/** Something that a power does or strikes with. */
export interface Effect {
  /** What is drawn; several effects may have the same. */
  sign: SignName | FormName;
  /**
   * Must not carry the `g` flag: the same object is tested again and again, and a global pattern
   * would remember where it stopped. Latin words are in lower case without an `i` flag, which is
   * why `drawSkill` lowers a name before testing it. Classes such as `[^，。怒]*` hold a match within
   * one clause: 恢复200点怒气 has no 生命 to reach, so it passes over healing and ends at rage.
   */
  test: RegExp;
  /**
   * The base of the tile behind the sign. `drawSkill` mixes a family tint into it before use.
   */
  ground: Colour;
  /**
   * Gets the tinted ground, not the field above, so that a sign can take its shades from what it
   * really stands on.
   */
  draw(pen: Pen, ground: Colour): string;
}

/**
 * The name is also the key that keeps a family's skills apart, so entries sharing it count as one.
 * Once 灼烧 has taken `fire`, the later entry for 炉 is closed too, while 引爆 can still move on to
 * `burst`.
 */
const sign = (test: RegExp, name: SignName,
  ground: Colour): Effect => ({ sign: name, test, ground, draw: (pen, colour) => drawSign(pen, name, colour) });
/**
 * A form keeps its own `tone` and ignores the colour it is handed, so `ground` shows only behind
 * it. Forms and signs share one set of used names: the second `potion` entry is no way out when
 * the first is taken.
 */
const arm = (test: RegExp, form: FormName, ground: Colour, tone: Colour): Effect => ({
  sign: form, test, ground, draw: (pen) => formOf(form)(pen, { tone, accent: '#f2b63c', metal: '#f2b63c', rank: 2 }),
});

/** The rarer an effect, the more it tells: the first that fits is shown. */
export const effects: readonly Effect[] = [
  sign(/重新站起|复活|还魂|revive|fuhuo/, 'revive', '#d08a2c'),
  sign(/不会低于|不会被击败|免死|undying/, 'undying', '#7a2a4a'),
  sign(/操纵|控制住|傀儡/, 'puppet', '#6a4a90'),
  sign(/混乱|魅惑|hunluan/, 'confuse', '#b84a8a'),
  sign(/沉睡|sleep|chenshui/, 'sleep', '#4a4aa0'),
  sign(/沉默|封住|silence|chenmo/, 'mute', '#7a4ab0'),
  sign(/嘲讽|taunt|chaofeng/, 'taunt', '#a83a3a'),
  sign(/命中降低|晃花|blind|mingzhong/, 'blind', '#c08a3a'),
  sign(/反震|反弹|反伤|fantan/, 'reflect', '#3f7fb0'),
  sign(/分担|替他|替代|守护友方/, 'bond', '#3a8a8a'),
  sign(/隐入|隐身|选中|yinshen/, 'hide', '#5a4a90'),
  sign(/夺走|偷取|steal/, 'steal', '#8a4a9a'),
  sign(/吸取|吸血|xixue/, 'drain', '#8a2a48'),
  sign(/钩/, 'hook', '#3a6a90'),
  sign(/拉到|卷到身前|拉向/, 'pull', '#3a7a9a'),
  sign(/击飞|卷到空中|浮空/, 'launch', '#4a8a4a'),
  sign(/眩晕|晕眩|stun|xuanyun/, 'dizzy', '#6a5ac8'),
  sign(/破甲|无视|贯穿|穿过|pojia/, 'pierce', '#4a6a9a'),
  sign(/击退|jitui/, 'push', '#b0703a'),
  sign(/驱散|净化|qusan/, 'cleanse', '#3aa08a'),
  sign(/中毒|毒|poison|zhongdu/, 'poison', '#5a8a3a'),
  sign(/灼烧|引爆|fire|zhuoshao/, 'fire', '#c83a24'),
  sign(/冰|冻|ice|bingdong/, 'ice', '#3f7fd0'),
  sign(/迟缓|减速|slow|jiansu/, 'hour', '#5a7a9a'),
  sign(/加快|急速|jisu|haste/, 'haste', '#3a9a8a'),
  sign(/不受控制|抵挡一次控制|束缚|定身|bind/, 'chains', '#7a6a9a'),
  sign(/闪避|shanbi/, 'dodge', '#4a90b0'),
  sign(/重伤|削弱|降低[^，。]*攻击|zhongshang/, 'weaken', '#7a4a6a'),
  sign(/护盾|石肤|吸收|格挡|hudun|gedang|shield/, 'shield', '#4a7ac8'),
  arm(/防御提升|提升自身防御|伤害降低|降低受到|防御|fangyu|mianshang/, 'armour', '#3a6a8a', '#5a9be0'),
  sign(/恢复[^，。怒]*生命|治疗|heal|zhiliao|huixue/, 'heal', '#2f9a5a'),
  sign(/怒气|灵火|nuqi/, 'rage', '#7a2a3a'),
  sign(/暴击|炸开|引爆|baoji|crit/, 'burst', '#b0402a'),
  sign(/持续恢复/, 'lotus', '#3a9a6a'),
  sign(/攻击[^，。]*提升|提升[^，。]*攻击|伤害提升|技能伤害|逐渐提升|jiagong|gongji|buff_up|levelup/, 'rise', '#d0803a'),
  // The same again, for who does it in several ways.
  sign(/恢复[^，。怒]*生命|治疗/, 'lotus', '#3a9a6a'),
  arm(/恢复[^，。怒]*生命|治疗/, 'potion', '#4a8a5a', '#6ad07a'),
  arm(/恢复[^，。怒]*生命|治疗/, 'heart', '#2f8a7a', '#f0647c'),
  sign(/暴击/, 'eye', '#6a4ab0'),
  arm(/怒气/, 'flame', '#5a2a5a', '#e0485a'),
  // What it strikes with.
  arm(/箭|弓/, 'bow', '#5a8a4a', '#c8643a'),
  arm(/剑/, 'sword', '#3f6fb0', '#4cb2f0'),
  arm(/刀|刃/, 'sabre', '#a8503a', '#e8763a'),
  arm(/锤/, 'hammer', '#7a6a8a', '#5a9be0'),
  arm(/枪|戟|叉/, 'spear', '#3a7a9a', '#d8483c'),
  arm(/杖/, 'staff', '#5a7a4a', '#58c0a0'),
  arm(/锚/, 'anchor', '#4a6a8a', '#8a9ac0'),
  arm(/琴|弦|曲/, 'lute', '#8a5ac0', '#e8a33a'),
  arm(/符/, 'talisman', '#b8482c', '#e8763a'),
  arm(/灯|烛/, 'lantern', '#5a4a90', '#f0a03c'),
  arm(/墨|笔/, 'brush', '#5a6a8a', '#8a5a3a'),
  arm(/药/, 'potion', '#4a8a5a', '#6ad07a'),
  arm(/勺|汤|饭/, 'bowl', '#c0783a', '#d8583c'),
  arm(/鱼/, 'fish', '#3a86a8', '#e8763a'),
  arm(/面具|揭下|脸/, 'mask', '#7a3a5a', '#e8483c'),
  sign(/丝|网/, 'web', '#5a5a7a'),
  sign(/拳|掌|捶/, 'fist', '#b8643a'),
  sign(/咬|爪|撕|抓|啄/, 'claw', '#a83a3a'),
  sign(/雷|电|thunder/, 'bolt', '#5a5ac8'),
  sign(/星|stars/, 'star', '#5a4ab0'),
  sign(/潮|浪|水|海|鲸/, 'wave', '#2f6ac0'),
  arm(/水|潮/, 'drop', '#3a7ab0', '#4aa8e8'),
  sign(/月/, 'moon', '#4a4aa0'),
  sign(/昼|日|光|shine/, 'sun', '#d8842c'),
  arm(/落叶/, 'herb', '#7a8a3a', '#d88a3a'),
  sign(/山|石|岩/, 'rock', '#8a6040'),
  sign(/风|扫|落叶/, 'wind', '#3aa08a'),
  sign(/龙/, 'dragon', '#3a8a7a'),
  sign(/火|焰|炉/, 'fire', '#c83a24'),
  arm(/灼烧|火|焰/, 'torch', '#8a3a3a', '#ff7a2c'),
  sign(/连|乱|斩|划/, 'slash', '#a84a5a'),
  sign(/撞|砸|重创/, 'crush', '#9a6a4a'),
  sign(/伤害|击/, 'swords', '#5a6a9a'),
  sign(/jineng|skill|tianfu/, 'star', '#6a5ac8'),
];

/** For who has used up all that fits. */
export const spare: readonly Effect[] = [
  sign(/./, 'eye', '#6a4ab0'),
  sign(/./, 'wings', '#5a90d0'),
  sign(/./, 'star', '#5a4ab0'),
  sign(/./, 'sun', '#d8842c'),
  sign(/./, 'moon', '#4a4aa0'),
  sign(/./, 'slash', '#a84a5a'),
  sign(/./, 'lotus', '#c0608a'),
  sign(/./, 'dragon', '#3a8a7a'),
];
