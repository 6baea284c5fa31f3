/*
 * Opens the windows that show another player's heroes, and lists attributes and skills of a recast
 * grid on a second tab. The heroes are fetched anew at each touch, while the second tab is filled
 * once from the constants here. Page switches the tabs, which is why addEvents calls super.
 */
import type { hero, item } from '../../../build/types/messages';
import { http, type Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { OthersHeroHelper } from '../../hero/collection/others/OthersHeroHelper';
import { onPaper } from '../../ui/kit/look';
import { Page } from './Page';
import { room, sheet } from './sheet';

interface Person {
  uid: number;
  name: string;
  photo: number;
  headframe: number;
}

const wide = { width: 420, height: 76 } as const;
const SHOWN = 3;
/** Worn by one hero. */
const piece = { Id: 9, Amount: 1, WearId: '1' } as item.ItemInfo;
const GRID = 190002;
/**
 * Values are finished text, sign and percent included, so one of them can carry its own colour
 * mark. addEvents turns each pair into a row of key and attrValue.
 */
const attributes = { Ack: '+1280', MaxHp: '+24600', Def: '+360', CriAdd: '|C=0x1E7E03&T=+6.5%|' };
const SKILLS = [9060001, 9060002, 9060003];

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '别人的英雄|法身重铸' },
      tab0: {
        is: 'Group', ...room, parts: {
          labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 60, text: '主人都是虚构的' },
          buttons: {
            is: 'Group', midX: 0, top: 120, column: { gap: 24 }, parts: {
              btnThree: { is: 'GoldButton', ...wide, label: '三位英雄' }, btnOne: { is: 'BlueButton', ...wide, label: '一位英雄' },
            },
          },
        },
      },
      tab1: {
        is: 'Group', ...room, parts: {
          attrs: { is: 'List', midX: 0, top: 20, rowClass: 'GameGirdRecatAttItem', grid: { columns: 2, gap: 20, gapY: 4 } },
          skills: { is: 'List', left: 0, right: 0, top: 140, rowClass: 'GameGirdRecatSkillItem', column: { gap: 12 } },
        },
      },
    },
  },
} satisfies Parts;

/**
 * The type is the caller's promise: the parsed answer is not checked against it. Text that is not
 * JSON rejects the promise.
 */
const ask = async <T>(path: string): Promise<T> => JSON.parse(await http.text(path));

/** Heroes of other players, and what a grid is cast anew into. */
export class OthersPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { btnThree, btnOne, attrs, skills } = this.ui;
    this.addTouchEvent(btnThree, () => void this.meet(SHOWN));
    this.addTouchEvent(btnOne, () => void this.meet(1));
    attrs.rows.replaceAll(Object.entries(attributes).map(([key, attrValue]) => ({ key, attrValue })));
    // The hero who wears it has two rings of one suit, and has not learnt what the last skill asks for.
    BagModel.ins().addItems([90001, 90002].map((ItemNo, i) => ({ ...piece, Id: i + 1, ItemNo })));
    // Each row gets its own copy of the piece with the grid's number. It keeps Id 9, apart from
    // the rings, which were given Id 1 and 2 and keep the same WearId.
    skills.rows.replaceAll(SKILLS.map((skillNo) => ({ skillNo, bag: { ...piece, ItemNo: GRID } })));
  }

  /**
   * Asks twice in turn, since the second request needs the uid from the first. Just the first
   * person is used, and there must be at least one person and one hero in the answers.
   */
  private async meet(count: number) {
    const [person] = await ask<Person[]>('api/getPeople'), heroes = await ask<hero.HeroInfo[]>(`api/getHeroes?uid=${person!.uid}`);
    const { photo, name, headframe } = person!;
    // A list shorter than count is passed as it is. The two helpers differ in their arguments:
    // this one takes a 0 between name and headframe.
    if (count > 1) OthersHeroHelper.showAllHeroView(heroes.slice(0, count), photo, name, 0, headframe);
    else OthersHeroHelper.showOneHeroView(heroes[0]!, photo, name, headframe);
  }
}
