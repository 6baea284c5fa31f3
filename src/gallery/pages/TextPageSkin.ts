/*
 * Describes the layout of the text page as plain data: rich text and type styles on the first tab,
 * running numbers on the second, input fields on the third. Each tab spreads the same page base
 * and adds its own parts. TextPage looks up several of these parts by name and fills them, so a
 * renamed part has to be renamed there too. The rule that lets only digits into inpDigits is also
 * kept there; this layout just limits the length.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';
import { room, sheet } from './sheet';

/**
 * The column stacks the parts of a tab in the order they are written, so moving an entry moves it
 * on the screen. The constant type keeps words such as 'Group' and 'middle' exact, which the check
 * against Parts relies on.
 */
const page = { is: 'Group', ...room, column: { gap: 26, alignX: 'middle', pad: { top: 16 } } } as const;
/**
 * Chinese, Latin letters, digits and brackets in one sentence, long enough to wrap in a narrow
 * block and so show how mixed text breaks.
 */
const mixed = '飞舟 Skyship 载着 120 名旅人，穿过云海（cloud sea）抵达「星象台」。';
/**
 * The three blocks differ in alignment alone, so they can be compared line by line. Side by side
 * they take 3 × 196 plus two gaps of 18, which is 624.
 */
const block = (alignX: 'start' | 'middle' | 'end') => ({ is: 'Label', ...onPaper.body, text: mixed, width: 196, lineGap: 6, alignX }) as const;

/**
 * Checking with satisfies rather than a type annotation keeps the exact part names, and TextPage
 * takes its type from them.
 */
export const TextPageSkin = {
  paper: {
    ...sheet,
    parts: {
      tabs: { is: 'Tabs', items: '样式|数字|输入' },
      tab0: {
        ...page, parts: {
          headRich: { is: 'Heading', text: '图文与链接' },
          rich: { is: 'Label', ...onPaper.body, width: 620, lineGap: 8 },
          labLink: { is: 'Label', ...onPaper.good, text: ' ' },
          headLooks: { is: 'Heading', text: '字样' },
          looks: { is: 'Group', grid: { columns: 3, gap: 24, gapY: 24, cellWidth: 190 }, parts: {
            bold: { is: 'Label', ...onPaper.body, size: 30, bold: true, text: '粗体 Bold' },
            slanted: { is: 'Label', ...onPaper.body, size: 30, italic: true, text: '斜体 Italic' },
            lined: { is: 'Label', ...onPaper.body, size: 30, underline: true, text: '下划线 Line' },
            edged: { is: 'Label', size: 34, bold: true, colour: 0xfff9ec, edge: 4, edgeColour: 0x8a2f28, text: '描边 Edge' },
            gradient: { is: 'Label', size: 34, bold: true, edge: 3, edgeColour: 0x5a2c0c, gradient: [0xfff6c8, 0xffc53c, 0xe8781c], text: '渐变 Fade' },
            spaced: { is: 'Label', ...onPaper.title, letterGap: 8, text: '疏字距' },
            device: { is: 'Label', ...onPaper.body, size: 28, family: 'serif', text: '设备字体 Aa' },
            rare: { is: 'Label', ...onPaper.body, size: 28, text: '生僻字：龘靐' },
            small: { is: 'Label', ...onPaper.note, size: 18, text: '最小的字也看得清 18' },
          } },
          headWrap: { is: 'Heading', text: '换行与对齐' },
          wraps: { is: 'Group', row: { gap: 18 }, parts: { start: block('start'), middle: block('middle'), end: block('end') } },
        },
      },
      tab1: {
        ...page, parts: {
          headScore: { is: 'Heading', text: '每帧变化的数字' },
          score: { is: 'BitmapLabel', font: { size: 64, bold: true, colour: 0xffe492, edge: 5, edgeColour: 0x5a2c0c }, width: 400, alignX: 'middle' },
          damageBox: { is: 'Ink', width: 600, height: 170, parts: {
            damage: { is: 'BitmapLabel', midX: 0, midY: 0, font: { size: 72, bold: true, italic: true, gradient: [0xffe08a, 0xff5a3c], edge: 6, edgeColour: 0x3a1018 } },
          } },
          clock: { is: 'BitmapLabel', font: { size: 44, bold: true, colour: 0x1f66b0 } },
          headTyped: { is: 'Heading', text: '逐字出现' },
          typedBox: { is: 'Inset', width: 620, height: 190, parts: { typed: { is: 'Label', ...onPaper.body, left: 24, right: 24, top: 20, lineGap: 10 } } },
        },
      },
      tab2: {
        ...page, parts: {
          headName: { is: 'Heading', text: '名字（最多六字）' },
          inpName: { is: 'InputBox', width: 520, prompt: '请输入名字', limit: 6 },
          labHello: { is: 'Label', ...onPaper.good, text: '你好！' },
          headDigits: { is: 'Heading', text: '只收数字' },
          inpDigits: { is: 'InputBox', width: 520, prompt: '兑换数量', limit: 8 },
          headLetter: { is: 'Heading', text: '多行' },
          letterBox: { is: 'Inset', width: 620, height: 320, parts: {
            inpLetter: { is: 'TextInput', ...onPaper.body, left: 20, right: 20, top: 16, bottom: 16, lines: true, limit: 120, lineGap: 6, prompt: '写一封飞信……', promptItalic: true, promptColour: 0x8d7558 },
          } },
        },
      },
    },
  },
} satisfies Parts;
