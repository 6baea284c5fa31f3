/*
 * Describes a sheet with four tabs, the first of which shows widgets in a table of states. Each
 * call of line makes one row of that table, and the heads above name its four columns. The other
 * three tabs take over parts of KitSkin as they are, so what changes there changes here too.
 */
import type { Part, Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';
import { KitSkin } from '../../ui/kit/KitSkin';
import { sheet } from './sheet';

const { buttons, values, frames } = KitSkin.paper.parts;
const icon = 'icon/item/10003.png';
/**
 * Four cells with three gaps of 16 take 632; on a page 720 wide, the margins of the sheet and the
 * tab leave 636.
 */
const WIDTH = 146;
const button = { width: WIDTH, height: 64 } as const;

/** One widget in four states, side by side. Nobody asks for them by name. */
function line(name: string, is: string, common: object, states: readonly object[], height = 64): {} {
  const parts = states.map((state, i) => {
    // Later spreads win: a state overrides what the row has in common, and both override the
    // centring.
    const widget = { is, midX: 0, midY: 0, ...common, ...state } as Part;
    // Names carry the row and the index, as in goldState0 with goldWidget0 inside, so that no two
    // parts of the tab share one.
    return [`${name}State${i}`, { is: 'Group', width: WIDTH, height, parts: { [`${name}Widget${i}`]: widget } }];
  });
  // The row is spread into the parts of the tab under a single key, such as goldStates. The return
  // type names no keys, so the types of the page don't know these parts.
  return { [`${name}States`]: { is: 'Group', row: { gap: 16 }, parts: Object.fromEntries(parts) } };
}

const off = { enabled: false };
const grey = { greyed: true };
/**
 * The columns stand for plain, pressed or selected, disabled and grey. The rows of bars and inputs
 * use the middle two for other values, such as a full and an empty bar.
 */
const heads = ['普通', '按下 / 选中', '禁用', '灰色'].map((text) => ({ text }));

export const WidgetPageSkin = {
  paper: {
    ...sheet,
    parts: {
      tabs: { is: 'Tabs', items: '状态|按钮|数值|框架' },
      tab0: {
        is: 'Group', left: 26, right: 26, top: 76, bottom: 18, column: { gap: 13, alignX: 'middle', pad: { top: 10 } }, parts: {
          ...line('head', 'Label', onPaper.note, heads, 30),
          ...line('gold', 'GoldButton', { ...button, label: '升 级' }, [{}, { state: 'down' }, off, grey]),
          ...line('blue', 'BlueButton', { ...button, label: '查 看' }, [{}, { state: 'down' }, off, grey]),
          ...line('check', 'Check', { label: '自动' }, [{}, { selected: true }, off, { selected: true, ...grey }]),
          ...line('radio', 'Radio', { label: '云海' }, [{}, { selected: true }, off, { selected: true, ...grey }]),
          ...line('bar', 'Bar', { width: WIDTH }, [{ value: 30 }, { value: 100, colour: 'gold' }, { value: 0 }, { value: 60, ...grey }]),
          ...line('slide', 'SlideBar', { width: WIDTH }, [{ value: 30 }, { value: 100 }, { value: 50, thumbTouchable: false }, { value: 60, ...grey }]),
          ...line('input', 'InputBox', { width: WIDTH }, [{ prompt: '名字' }, { text: '云中客' }, { text: '太长了', wrong: true }, { text: '灰色', ...grey }]),
          ...line('slot', 'ItemSlot', { rank: 4, icon, amount: 12, scale: 0.9 }, [{}, { chosen: true }, { short: true }, grey], 100),
          head: { is: 'Heading', text: '示例窗口' },
          samples: { is: 'Group', row: { gap: 16 }, parts: {
            btnHero: { is: 'GoldButton', width: 200, label: '英雄' },
            btnList: { is: 'BlueButton', width: 200, label: '任务' },
            btnDialog: { is: 'GreenButton', width: 200, label: '提示' },
          } },
        },
      },
      tab1: buttons,
      tab2: values,
      tab3: frames,
    },
  },
} satisfies Parts;
