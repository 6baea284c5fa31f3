import { MoneyType } from './MoneyType';
import { RoleAttr } from './RoleAttr';

type Names = Readonly<Record<number, string>>;

type Ids = Readonly<Record<string, number>>;

const byId = (ids: Ids): Names => Object.fromEntries(Object.entries(ids).map(([name, id]) => [id, name]));

/** Ids by name, as it is written and in small letters. */
function byName(ids: Ids) {
  const names = Object.entries(ids);
  return new Map([...names.map(([name, id]) => [name.toLowerCase(), id] as const), ...names]);
}

const attrIds = byName(RoleAttr);
const moneyIds = byName(MoneyType);

/** Knows how the player's attributes and moneys are called. */
export class RoleHelper {
  static readonly ATTR_KEYS = byId(RoleAttr);
  static readonly MONEY_MAPPING_ATTR = byId(MoneyType);

  static getAttrKey(id: number): string | undefined {
    return RoleHelper.ATTR_KEYS[id];
  }

  static getMoneyAttrKey(money: number): string | undefined {
    return RoleHelper.MONEY_MAPPING_ATTR[money];
  }

  /** By the name as it is written or in small letters. */
  static getAttrId(name: string): number | undefined {
    return attrIds.get(name);
  }

  static getMoneyId(name: string): number | undefined {
    return moneyIds.get(name);
  }

  /** "[s7]Name" */
  static serAndName(server?: number | string, name = ''): string {
    if (!server && server !== 0) return name;
    return `[${typeof server === 'number' ? 's' : ''}${server}]${name}`;
  }

  /** The hero and the skin of an adventure figure, such as "x1001_s2". */
  static getAdVentureImage(figure: string | number): [hero: number, skin: number] {
    if (!figure) return [0, 0];
    const [hero = '', skin] = `${figure}`.split('_s');
    return [parseInt(hero.replace('x', ''), 10), parseInt(skin ?? '', 10)];
  }
}
