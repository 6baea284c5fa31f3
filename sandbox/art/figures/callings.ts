/*
 * Reads a hero's looks out of the Chinese characters in his name. A table pairs patterns with
 * partial looks, and the lookup merges those that match from top to bottom. The order of rows is
 * therefore part of the rules: broad hints such as colours stand first, and particular trades
 * further down can overrule them.
 */
import type { HeroLook } from './HeroLook';

/** What the words of a name say of its bearer; later lines win over earlier ones. */
const CALLINGS: readonly (readonly [RegExp, Partial<HeroLook>])[] = [
  [/青|碧|翠/, { cloth: '#3f9a94' }],
  [/赤|焰|焚|烽|丹/, { cloth: '#cf4634' }],
  [/金|阳/, { cloth: '#e8a93a' }],
  [/云|鹤|白|雪/, { cloth: '#dfe6f2', under: '#6f8fc4' }],
  [/夜|幽|影|寒/, { cloth: '#3d3660' }],
  [/海|浪|波|渔|水/, { cloth: '#3f7fc8' }],
  [/霞/, { cloth: '#e07a6a' }],
  [/星|月/, { cloth: '#4a4f9c' }],
  [/剑/, { weapon: 'sword' }],
  [/刀/, { weapon: 'sword', dress: 3 }],
  [/枪|戟|矛/, { weapon: 'spear', dress: 3 }],
  [/箭|弓/, { weapon: 'bow', dress: 3 }],
  [/锤|斧|厨/, { weapon: 'hammer' }],
  [/扇|书生|药|琴/, { weapon: 'fan' }],
  [/道|法|灯|星|巫|掌舵/, { weapon: 'staff' }],
  [/仙子|女|娘|姬|妃|公主/, { female: true, beard: 0, dress: 2, hat: 2, hairStyle: 2 }],
  [/王|客|汉|侠|师$|将/, { female: false }],
  [/少年|童|弟子|书生|小厨/, { female: false, beard: 0 }],
  [/童/, { hairStyle: 3, hat: 0 }],
  [/书生/, { hat: 8, dress: 0, hairStyle: 7 }],
  [/道人|师$/, { hairStyle: 0, dress: 4 }],
  [/道人/, { female: false, beard: 2, hair: '#33243a', hat: 8 }],
  [/老|翁|星象/, { female: false, beard: 2, hair: '#dfe4ee' }],
  [/渔/, { hat: 4, weapon: 'spear' }],
  [/船长|掌舵/, { female: false, hat: 12, dress: 4 }],
  [/僧|佛/, { female: false, hairStyle: 8, hat: 0, beard: 0, dress: 0, cloth: '#d98a34', weapon: 'staff' }],
  [/侍卫|将军|铁卫/, { female: false, hat: 7, dress: 1, shield: true, weapon: 'spear' }],
  [/厨/, { hat: 13, dress: 3 }],
  [/鬼面/, { hat: 14, hairStyle: 2, dress: 4 }],
  [/刺客/, { hat: 1, dress: 3, weapon: 'sword', hairStyle: 1 }],
  [/龙女/, { hat: 5, hair: '#3fa0c8' }],
];

/**
 * A look replaces only the fields it names: for 剑僧 the sword of 剑 gives way to the staff of 僧. A
 * name without a match yields an empty object, and merging into a fresh `{}` leaves the table as
 * it was.
 */
export function callingOf(name: string): Partial<HeroLook> {
  return Object.assign({}, ...CALLINGS.filter(([word]) => word.test(name)).map(([, look]) => look)) as Partial<HeroLook>;
}
