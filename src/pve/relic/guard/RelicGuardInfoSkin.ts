/*
 * Describes the parts of the guardian's window, of its star rows and of the rows in the trial
 * report. The views take their `ui` types from these objects, so a renamed part has to be renamed
 * in its view too. What depends on data, such as the title picture, the figure's scale and which
 * parts are visible, is set by the views.
 */
import type { Parts } from '../../../engine';
import { across, onInk, onPaper, small } from '../../../ui/kit/look';

/**
 * The list starts at 636. Six rows of 64 with five gaps of 6 take 414 and end at 1050, within the
 * height of 1090.
 */
export const RelicGuardInfoSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1090, title: '守护者', parts: {
      imgHall: { is: 'Picture', ...across, top: 78, height: 270, source: 'img_sxzd_bossdi_zi_png' },
      grpModel: { is: 'HeroFigure', x: 180, y: 322 },
      imgTitle: { is: 'Picture', midX: -150, top: 78, scale: 0.84 },
      grpAttrs: {
        is: 'Ink', right: 50, top: 102, width: 262, height: 140, alpha: 0.94, parts: {
          labInfo: { is: 'Label', ...onInk.strong, midX: 0, top: 12 },
          attr1: { is: 'Label', ...onInk.body, left: 24, top: 52 },
          attr2: { is: 'Label', ...onInk.body, left: 24, top: 90 },
        },
      },
      btnReport: { is: 'BlueButton', ...small, right: 106, top: 262, label: '试炼战报' },
      lineup: { is: 'PlayerLineup', midX: 0, top: 364 },
      list: { is: 'List', rowClass: 'RelicGuardInfoItemView', ...across, top: 636, column: { gap: 6 } },
    },
  },
} satisfies Parts;

/**
 * `stars` and `imgBe` share the left end, `btnFight` and `lblTime` the right one; the view shows
 * one of each pair. The button reaches 148 from the right, so `cg_img` at 160 stays clear of it.
 */
export const RelicGuardInfoItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 64 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row' },
  stars: { is: 'Stars', left: 18, midY: 0, size: 30 },
  imgBe: { is: 'Badge', left: 20, midY: 0, width: 130, height: 38, colour: 'purple', text: '试 炼' },
  lblAttr: { is: 'Label', ...onPaper.note, left: 176, midY: 0, maxWidth: 260 },
  cg_img: { is: 'Badge', right: 160, midY: 0, colour: 'green', text: '已战胜' },
  btnFight: { is: 'GoldButton', right: 12, midY: 0, width: 136, height: 54 },
  lblTime: { is: 'Label', ...onPaper.bad, right: 16, midY: 0 },
} satisfies Parts;

/**
 * The time and the outcome end 158 from the right, because `btnData` takes up the space as far as
 * 138.
 */
export const RelicGuardReportItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 288 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row' },
  lineup: { is: 'PlayerLineup', midX: 0, top: 16, scale: 0.95 },
  lblTime: { is: 'Label', ...onPaper.note, size: 20, right: 158, top: 14 },
  lblState: { is: 'Label', ...onPaper.strong, right: 158, top: 44 },
  btnData: { is: 'PaperButton', ...small, width: 120, height: 56, right: 18, top: 14, label: '数据' },
} satisfies Parts;
