/*
 * Describes, as plain data, a window that sets out the pieces of the kit for the eye. On one sheet
 * of paper lie tabs and three groups: `buttons`, `values` and `frames`. They share the same place,
 * and `KitView` makes one of them visible at a time. It reaches parts by their key alone, however
 * deep they lie: `count` sits in `marks` within `values`, yet is read as `ui.count`. So a key has
 * to be unique in the whole tree, which is why there are names such as `tabs2`, `back2` and
 * `redB`.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPaper, onPicture, small } from './look';

/**
 * Insets of a page within the paper, spread into all three groups so that turning a page doesn't
 * shift the content. With the paper's own 16 at either side a page is 84 narrower than the window,
 * so the boxes of 600 need a window at least 684 wide. In height the paper takes 220 and these
 * insets 96, which leaves the window's height less 316 for the column. The upper 76 is the larger
 * one because the tabs lie on the same paper.
 */
const room = { left: 26, right: 26, top: 76, bottom: 20 } as const;
/**
 * One picture for every filled slot, so that the slots differ just in rank, amount and marks. The
 * slots take it by the shorthand `icon`, which also names the property that is set on `ItemSlot`;
 * under another name here, each of them would have to say `icon:` in full. `slot0` leaves it out
 * and shows the bare field.
 */
const icon = 'icon/item/10003.png';

/**
 * The order of the words in `tabs` has to match the order of the groups in `KitView.turn`, as only
 * the index links them. `buttons` starts visible and the other two hidden. Many values are picked
 * to reach a certain case: the long label of `less3` makes `fitWords` work, `price` has an icon
 * that takes room from its words, rank 5 gives a red field in `slot5` and a red rim in `frame`,
 * and the text of `note` contains 邮件, which picks 'kit/empty-mail'. `satisfies` checks the tree
 * but keeps its exact type, from which `KitView` knows its parts.
 */
export const KitSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui_1/commonBg/airship_bg.jpg' },
  comTopView: { is: 'TopStrip', title: '界面组件' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 100, bottom: 120, parts: {
      tabs: { is: 'Tabs', items: '按钮|数值|框架' },
      buttons: {
        is: 'Group', ...room, column: { gap: 14, alignX: 'middle' }, parts: {
          head1: { is: 'Heading', text: '按钮' },
          row1: { is: 'Group', row: { gap: 16 }, parts: {
            gold: { is: 'GoldButton', label: '升 级', width: 200, red: true }, blue: { is: 'BlueButton', label: '升5级', width: 200 }, green: { is: 'GreenButton', label: '领 取', width: 200 },
          } },
          row2: { is: 'Group', row: { gap: 16 }, parts: {
            redB: { is: 'RedButton', label: '遣 散', width: 200 }, grey: { is: 'GreyButton', label: '已领取', width: 200 }, off: { is: 'GoldButton', label: '未开放', width: 200, enabled: false },
          } },
          row3: { is: 'Group', row: { gap: 16 }, parts: {
            quiet: { is: 'PaperButton', label: '详 情', width: 200 }, ink: { is: 'InkButton', label: '跳 过', width: 200 }, price: { is: 'GoldButton', label: '300', icon: 'icon/currency/currency_100002.png', width: 200 },
          } },
          row4: { is: 'Group', row: { gap: 16 }, parts: {
            less: { is: 'GoldButton', ...small, label: '前往' }, less2: { is: 'BlueButton', ...small, label: 'Synthesis' }, less3: { is: 'GoldButton', ...small, label: 'Alle Belohnungen abholen' }, less4: { is: 'GreyButton', ...small, label: '灰色', greyed: true },
          } },
          head2: { is: 'Heading', text: '圆形按钮' },
          row5: { is: 'Group', row: { gap: 22, alignY: 'middle' }, parts: {
            back: { is: 'BackButton' }, close: { is: 'CloseButton' }, plus: { is: 'PlusButton' }, minus: { is: 'MinusButton' }, help: { is: 'HelpButton' },
            icon1: { is: 'IconButton', icon: 'icon/funcicons/mail.png', label: '邮件', red: true }, icon2: { is: 'IconButton', icon: 'icon/funcicons/shop.png', label: '商城' },
          } },
          head3: { is: 'Heading', text: '选择' },
          row6: { is: 'Group', row: { gap: 30, alignY: 'middle' }, parts: {
            check1: { is: 'Check', label: '自动', selected: true }, check2: { is: 'Check', label: '跳过' }, radio1: { is: 'Radio', label: '男', selected: true }, radio2: { is: 'Radio', label: '女' }, like: { is: 'LikeButton', label: '36', red: true },
          } },
          amount: { is: 'AmountBar', max: 20, value: 8 },
          inputRow: { is: 'InputBox', prompt: '请输入名字', width: 520 },
          inkTabs: { is: 'Group', width: 600, height: 64, parts: { tabs2: { is: 'InkTabs', left: 0, right: 0, top: 0, items: '全部|战士|法师|射手' } } },
        },
      },
      values: {
        is: 'Group', ...room, visible: false, column: { gap: 14, alignX: 'middle' }, parts: {
          head4: { is: 'Heading', text: '属性' },
          attrs: { is: 'Group', grid: { columns: 2, gap: 18, gapY: 10 }, parts: {
            hp: { is: 'AttrRow', label: '生命', value: '48,210', gain: '+812' }, atk: { is: 'AttrRow', label: '攻击', value: '6,930', icon: 'img_attrimg_gongji_png' },
            def: { is: 'AttrRow', label: '受到暴击伤害减免', value: '12.5%' }, speed: { is: 'AttrRow', label: '急速', value: 12 },
          } },
          head5: { is: 'Heading', text: '进度' },
          bars: { is: 'Group', grid: { columns: 2, gap: 18, gapY: 12 }, parts: {
            bar1: { is: 'Bar', value: 62 }, bar2: { is: 'Bar', value: 40, colour: 'gold' }, bar3: { is: 'Bar', value: 85, colour: 'red' }, bar4: { is: 'Bar', value: 5, colour: 'blue' },
          } },
          head6: { is: 'Heading', text: '物品' },
          slots: { is: 'Group', grid: { columns: 5, gap: 14, gapY: 14 }, parts: {
            slot0: { is: 'ItemSlot' }, slot1: { is: 'ItemSlot', rank: 1, icon, amount: 12 }, slot2: { is: 'ItemSlot', rank: 2, icon, amount: '1.2万' }, slot3: { is: 'ItemSlot', rank: 3, icon, amount: 350, red: true }, slot4: { is: 'ItemSlot', rank: 4, icon, amount: '3/5', short: true },
            slot5: { is: 'ItemSlot', rank: 5, icon, chosen: true }, slot6: { is: 'ItemSlot', rank: 6, icon }, slot7: { is: 'ItemSlot', rank: 7, icon }, slot8: { is: 'ItemSlot', rank: 8, icon }, slot9: { is: 'ItemSlot', rank: 4, icon, greyed: true },
          } },
          head7: { is: 'Heading', text: '标记' },
          marks: { is: 'Group', row: { gap: 18, alignY: 'middle' }, parts: {
            stars: { is: 'Stars', value: 3.5 }, badge1: { is: 'Badge', text: '新' }, badge2: { is: 'Badge', text: '限时', colour: 'gold' }, badge3: { is: 'Badge', text: '-30%', colour: 'green' }, count: { is: 'Countdown' }, ring: { is: 'Ring', width: 56, height: 56, value: 0.7 },
          } },
          moneys: { is: 'Group', row: { gap: 18 }, parts: {
            money1: { is: 'MoneySlot', icon: 'icon/currency/currency_100001.png', amount: '36.2万' }, money2: { is: 'MoneySlot', icon: 'icon/currency/currency_100002.png', amount: '2,480' }, money3: { is: 'MoneySlot', icon: 'icon/currency/currency_100005.png', amount: 95, more: false },
          } },
        },
      },
      frames: {
        is: 'Group', ...room, visible: false, column: { gap: 18, alignX: 'middle' }, parts: {
          texts: { is: 'Inset', width: 600, height: 170, parts: {
            t1: { is: 'Label', ...onPaper.title, x: 20, y: 14, text: '标题 Title' }, t2: { is: 'Label', ...onPaper.heading, x: 20, y: 64, text: '小标题' }, t3: { is: 'Label', ...onPaper.body, x: 20, y: 108, text: '正文 Body 123' },
            t4: { is: 'Label', ...onPaper.note, x: 320, y: 22, text: '注释 Note' }, t5: { is: 'Label', ...onPaper.good, x: 320, y: 62, text: '+812 提升' }, t6: { is: 'Label', ...onPaper.bad, x: 320, y: 106, text: '材料不足' },
          } },
          inkBox: { is: 'Ink', width: 600, height: 170, parts: {
            i1: { is: 'Label', ...onInk.title, x: 20, y: 14, text: '标题 Title' }, i2: { is: 'Label', ...onInk.heading, x: 20, y: 64, text: '小标题' }, i3: { is: 'Label', ...onInk.body, x: 20, y: 108, text: '正文 Body 123' },
            i4: { is: 'Label', ...onInk.note, x: 320, y: 22, text: '注释 Note' }, i5: { is: 'Label', ...onInk.good, x: 320, y: 62, text: '+812 提升' }, i6: { is: 'Label', ...onInk.bad, x: 320, y: 106, text: '材料不足' },
          } },
          cards: { is: 'Group', row: { gap: 18, alignY: 'middle' }, parts: {
            card: { is: 'Card', width: 150, height: 90, parts: { c1: { is: 'Label', ...onPaper.body, midX: 0, midY: 0, text: '卡片' } } },
            tip: { is: 'TipBox', text: '持此令可招募一位英雄' }, plate: { is: 'NamePlate', text: '议事大厅' },
          } },
          line: { is: 'Group', width: 600, height: 12, parts: { divider: { is: 'Divider', left: 0, right: 0 } } },
          picture: { is: 'Group', width: 600, height: 120, parts: {
            back2: { is: 'Picture', ...full, source: 'kit/row-ink' }, p1: { is: 'Label', ...onPicture.heading, x: 20, y: 18, text: '图上的字' }, p2: { is: 'Label', ...onPicture.body, x: 20, y: 66, text: '正文' },
            rim: { is: 'Group', right: 20, midY: 0, width: 90, height: 90, parts: { face: { is: 'Picture', left: 6, right: 6, top: 6, bottom: 6, source: 'icon/avatar/small/1003.png' }, frame: { is: 'RankFrame', ...full, rank: 5 } } },
          } },
          emptyBox: { is: 'Inset', width: 600, height: 290, parts: { note: { is: 'EmptyNote', text: '还没有邮件' } } },
        },
      },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
