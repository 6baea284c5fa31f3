import type { ItemData } from '../../../build/types/tables';
import type { Group, Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ItemKind } from '../../records/itemKinds';
import { BagHelp } from '../BagHelp';

/** A line beside an icon; its text may be styled. */
export interface TipLine {
  title: string;
  text: string;
}

const UNKNOWN = '*****';
const chips = ['TIP_HERO_CHIPS', 'TIP_SOUL_CHIPS', 'TIP_ITEM_CHIPS', 'TIP_ITEM_MING'] as const;

export const typeLine = (text?: string): TipLine => ({ title: Lang.TIP_TYPE, text: text || UNKNOWN });
export const useLine = (text?: string): TipLine => ({ title: `${Lang.TIP_USE}：`, text: text || UNKNOWN });

/** What a thing is and what it is good for; `no` is its number, or the key of a currency. */
export function linesOf(no: number | string, { Kind, TipsDsc }: Partial<ItemData>): TipLine[] {
  if (Number.isNaN(Number(no))) return [typeLine(Lang.TIP_ITEM_VIRTUAL)];
  if (Kind === ItemKind.GOODS) return [typeLine(Lang.TIP_ITEM), useLine(TipsDsc || Lang.TIP_ITEM_GET)];
  const chip = chips[BagHelp.getMergeTypeByNo(Number(no)) - 1];
  return [typeLine(chip && Lang[chip]), useLine(TipsDsc || Lang.TIP_ITEM_CHIPS_COMPOSE)];
}

interface LineParts {
  grpLine1: Group;
  labTitle1: Label;
  labValue1: Label;
  grpLine2: Group;
  labTitle2: Label;
  labValue2: Label;
}

/** Writes up to two lines; one that is missing takes no room. */
export function showLines(ui: LineParts, lines: readonly (TipLine | undefined)[]): void {
  const rows = [[ui.grpLine1, ui.labTitle1, ui.labValue1], [ui.grpLine2, ui.labTitle2, ui.labValue2]] as const;
  rows.forEach(([group, title, value], i) => {
    const line = lines[i];
    title.text = line?.title ?? '';
    value.runs = TextFlow(line?.text ?? '');
    DisplayUtils.setVisibleAndLayout(group, !!line);
  });
}
