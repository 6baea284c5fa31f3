/*
 * Puts many small shared widgets on one sheet, each fed with fixed sample data chosen to show its
 * different looks. The first tab holds signs, buttons, attributes and reward boxes; the second
 * holds pass records and a team. All of it is set once in addEvents, and the photos and the team
 * come from the first heroes in the configuration.
 */
import { frames, type Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import { PathUtil } from '../../framework/util/PathUtil';
import { CommonStar } from '../../ui/item/CommonStar';
import { AttrAddRednerCom } from '../../ui/attr/AttrAddRednerCom';
import { ComAtrrRender } from '../../ui/attr/ComAtrrRender';
import { ComRecordPassItem } from '../../battle/passed/ComRecordPassItem';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { Page } from './Page';
import { room, sheet } from './sheet';

/**
 * The titles in tabs stand in the same order as tab0 and tab1, so a new title needs its own group
 * at the same place.
 */
const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '小件|通关' },
      tab0: {
        is: 'Group', ...room, column: { gap: 10, alignX: 'middle' }, parts: {
          signs: {
            is: 'Group', row: { gap: 28, alignY: 'middle' }, parts: {
              chat7: { is: 'CommonChatBtn' }, chat42: { is: 'CommonChatBtn' }, chat120: { is: 'CommonChatBtn' },
              time: { is: 'Com1Time', text: '2天' }, fire: { is: 'CommonFire' }, stars: { is: 'List', row: { gap: -4 } },
            },
          },
          buttons: { is: 'Group', row: { gap: 20 }, parts: { btnPrice: { is: 'ComPriceBtn1View' }, btnRates: { is: 'BlueButton', label: '概率' } } },
          score: { is: 'CmnScore' },
          attrs: { is: 'List', grid: { columns: 2, gap: 14, gapY: 10 } },
          changes: { is: 'List', width: 620, column: { gap: 10 } },
          boxes: {
            is: 'Group', row: { gap: 40 }, parts: { b1: { is: 'ArenaRewBox' }, b2: { is: 'ArenaRewBox' }, b3: { is: 'MergeRewBox' }, b4: { is: 'MergeRewBox' } },
          },
          none: { is: 'CommonNoMsgBar3' },
          hint: { is: 'ComClickBlankCloseView' },
        },
      },
      tab1: {
        is: 'Group', ...room, parts: {
          box: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 200, parts: { passes: { is: 'List', column: { gap: 10 } } } },
          team: { is: 'CmnTeamSortItem', bottom: 20 },
        },
      },
    },
  },
} satisfies Parts;

/** The small widgets that many screens share. */
export class SmallPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { chat7, chat42, chat120, stars, btnPrice, btnRates, score, attrs, changes, none, b1, b2, b3, b4, passes, team } = this.ui;
    // The three counts have one, two and three digits, which shows how the badge copes with width.
    // They are set one frame after the rest of the page.
    frames.nextFrame(() => [chat7, chat42, chat120].forEach((button, i) => button.setChatNum([7, 42, 120][i]!)));
    stars.rowClass = CommonStar;
    stars.rows.replaceAll(['bright', 'bright', 'bright', 'dark', 'dark']);
    btnPrice.setData({ source: PathUtil.getVirtualPath('realyuanbao'), price: 100, text: '十连' });
    this.addTouchEvent(btnRates, () => Vopen('RewardPreView', 1));
    score.setScore(1284000);
    attrs.rowClass = ComAtrrRender;
    // The MaxHp value carries markup for a coloured bonus behind the number, while the others are
    // plain text. The pairs become objects because the row reads key and attrValue.
    attrs.rows.replaceAll([['MaxHp', '48,210|C=0x1E7E03&T= +812|'], ['Ack', '6930'], ['Def', '2145'], ['Crit', '12.5%']].map(([key, attrValue]) => ({ key, attrValue })));
    changes.rowClass = AttrAddRednerCom;
    // Each row leaves out something else: the first has both values, the second has an empty
    // addAttr and no backVisible, and the third has no addAttr at all.
    changes.rows.replaceAll([
      { key: 'Ack', attrName: '攻击', baseAttr: '6930', addAttr: '7048', backVisible: true },
      { key: 'Def', attrName: '防御', baseAttr: '2145', addAttr: '' },
      { key: 'Haste', attrName: '急速', baseAttr: '12', backVisible: true },
    ]);
    none.initBar('还没有邮件');
    // Box 0 gets state 3, condition 5 and the red mark; box 1 gets state 1, condition 10 and no
    // mark.
    [b1, b2].forEach((box, i) => (box.data = { no: i, state: 3 - i * 2, rewId: 1, condition: 5 * (i + 1), isRed: !i }));
    // Here the states are 3 and 2, with conditions 50 and 100.
    [b3, b4].forEach((box, i) => (box.data = { type: 1, no: i, state: 3 - i, rewId: 2, condition: 50 * (i + 1) }));
    // Object keys are strings, so they are turned into numbers before they serve as photos and
    // hero numbers.
    const heroes = Object.keys(Conf.HeroData).map(Number);
    passes.rowClass = ComRecordPassItem;
    // The records differ in shape: a flat one, one with its player nested and two fight ids, one
    // with totalScore instead of score and no grade, and a null for a place without a record. A
    // change to the row class has to keep coping with all four.
    passes.rows.replaceAll([
      { name: '云中客', photo: heroes[0], grade: 60, score: 1284000, type: 1, fid: 1, pType: 2 },
      { player: { name: '青衣剑客', photo: heroes[1], grade: 58, score: 980000 }, record_type: 2, fId: 1, fId2: 2, is_friend: 1 },
      { name: 'Mr.Fox', photo: heroes[2], totalScore: 1100000 }, null,
    ]);
    team.data = { name: '队伍一', heros: heroes.slice(0, 4).map((no) => HeroItemInfo.getHeroItemData(no)) };
  }
}
