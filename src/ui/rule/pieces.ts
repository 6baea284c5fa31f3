import { type Group, Label, Picture } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';

/** A title and what stands below it. */
export interface Section {
  tit: string;
  des: string;
}

/** Titles and texts take turns. Of two with one title the later text stays; a last title alone is none. */
export function spilceByTit(text: string): Section[] {
  const pieces = text.split('#T#');
  const texts = new Map<string, string>();
  for (let i = 0; i + 1 < pieces.length; i += 2) texts.set(pieces[i]!, pieces[i + 1]!);
  return [...texts].map(([tit, des]) => ({ tit, des }));
}

/** Fills a column with the pictures and lines of an illustrated text. */
export function stack(group: Group, text: string, width: number, size: number, isStyled = false): void {
  group.clear();
  for (const piece of text.split('#M#')) {
    const [w, h] = Conf.ImgWidthHeight[piece]?.ImgWH ?? [];
    if (w) group.add(Object.assign(new Picture(piece), { width: w, height: h }));
    else {
      const label = group.add(new Label(piece));
      Object.assign(label, { width, size, colour: ColorUtil.NEW_COMMON_WHITE, lineGap: size / 2 - 2 });
      if (isStyled) label.runs = TextFlow(piece);
    }
  }
}
