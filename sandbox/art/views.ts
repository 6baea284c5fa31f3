import { GOLD } from './colours';
import { Dice } from './Dice';
import { fit } from './fit';
import { drawFunction, type FunctionName } from './functions';
import { drawWords, textWidth } from './marks';
import { box, oval, Pen } from './Pen';
import { drawFigure, personOf } from './people';
import { embed } from './raster';
import { rowsOf } from './rows';
import type { AirName } from './scenes/airs';
import { drawFarStrip } from './scenes/battlefield';
import { drawBuilding } from './scenes/buildings';
import { CITY, drawCity, drawCitySky, drawGreatHall } from './scenes/city';
import { placeOf } from './scenes/placeOf';
import { drawPlace } from './scenes/places';
import { drawSkyStrip } from './scenes/skyStrip';
import { number, type Sketch, sketch, type Wish } from './sketch';
import { starOf } from './stars';
import { saidBy, titleOf } from './titles';

export function scene(wish: Wish, width = 720, height = 1560): Sketch {
  const draw = (w: number, h: number) =>
    sketch({ ...wish, hints: {} }, w, h, (pen) => {
      const [place, air] = placeOf(pen, wish.name.toLowerCase());
      return drawPlace(pen, place, w, h, air);
    }, 1);
  // The picture is drawn for its own room, so that nothing in it is squeezed; a small one is a cutting.
  const [w, h] = [wish.hints.width ?? width, wish.hints.height ?? height];
  if (w >= 480 && h >= 640 && h > w * 0.6) return draw(w, h);
  const whole = draw(720, 1280);
  const part = sketch(wish, w, h, () => embed(whole.svg, [0, 0, w, h], Math.min(1, Math.max(w / 720, h / 1280))), 1);
  return { ...part, guessed: whole.guessed };
}

/** The hero whom the name of a banner says, in that skin; else anybody. */
function heroIn(name: string, { dice }: Pen) {
  const heroes = Object.keys(rowsOf('HeroData'));
  const [id, fashion] = (/(\d+)(?:_s(\d+))?$/.exec(name) ?? []).slice(1);
  return id && heroes.includes(id) ? personOf(id, Number(fashion ?? 0)) : personOf(heroes.length ? dice.pick(heroes) : name);
}

/** A strip of scenery for events and offers, with what they are known by: somebody, and a thing beside him. */
export function poster(wish: Wish, width: number, height: number, wordsAt = 0.3): Sketch {
  const low = wish.name.toLowerCase(), star = starOf(low);
  const text = wish.hints.text ?? titleOf(low);
  return sketch(wish, width, height, (pen) => {
    const view = new Pen(pen.dice), air = view.dice.pick(['evening', 'dawn', 'day'] as const);
    const scenery = view.svg(width, height, star ? drawFarStrip(view, width, height, star[2]) : drawSkyStrip(view, width, height, air));
    // On a flat one he is seen down to his belt, and where rewards lie before him; on a narrow one he stands below the words.
    const isOrder = /(reward|star)_order_\d/.test(low), isFlat = height < width / 4, isNarrow = width < height * 1.5;
    const isNear = isFlat || isOrder, side = height * (isFlat ? 1.8 : isOrder ? 1.2 : isNarrow ? 0.7 : 0.94);
    const at = [width - side * (isNear ? 0.86 : 1) - 12, height * (isNarrow ? 0.24 : isOrder ? -0.01 : 0.04), side, side] as const;
    const hero = star ? star[0] && personOf(star[0]) : heroIn(low, pen);
    const people = hero ? embed(drawFigure(hero, side, side), at, 1.5) : '';
    const thing = star?.[1] && !isOrder ? beside(pen, star[1], hero ? at[0] + side * 0.04 : width - height * 0.66, height) : '';
    const shade = pen.flat(box(0, 0, width, height), pen.blend(0, '#1a1030/0.55', '#1a1030/0/0.6', '#1a1030/0'));
    const title = text
      ? pen.at(
        24, height * wordsAt, drawWords(pen, text, Math.min(56, (width * 0.55) / Math.max(2, text.length))).drawing,
      )
      : '';
    return pen.clip(box(0, 0, width, height, 16), embed(scenery, [0, 0, width, height], 1) + shade + thing + people) +
      pen.stroke(box(2, 2, width - 4, height - 4, 14), GOLD, 4) + title;
  }, 1);
}

/** A thing in its own light, as high as half the strip; its middle lies at `x`. */
function beside(pen: Pen, name: FunctionName, x: number, height: number) {
  const size = height * 0.0052, y = height * 0.6;
  return pen.halo(x, y, size * 84, '#ffe9a0', 0.9) + pen.at(x - size * 50, y - size * 50, fit(pen, drawFunction(pen, name)), 0, size);
}

export const building = (wish: Wish, name: string) =>
  /^monument/i.test(name)
    ? sketch(wish, 540, 430, drawGreatHall, 1.5)
    : sketch(wish, 340, 270, (pen) => pen.at(38, 0, drawBuilding(pen, name)), 1.5);

/** A mode on its card: where it takes place, and what stands there. */
export const modeCard = (wish: Wish) => {
  const name = wish.caught[0] ?? '', [width, height] = [688, 196];
  return sketch({ ...wish, hints: {} }, width, height, (pen) => {
    const view = new Pen(pen.dice), [place, air] = placeOf(pen, name);
    const scenery = view.svg(720, 1280, drawPlace(view, place, 720, 1280, air));
    const house = pen.svg(340, 270, pen.at(38, 0, drawBuilding(pen, name)));
    return embed(scenery, [0, 0, width, height], 1) + pen.halo(width / 2 + 72, 110, 120, '#ffe6a8', 0.5) +
      embed(house, [width / 2 - 50, -6, 250, 198], 1.5);
  }, 1);
};

/** A feature as the sides of the main screen show it: on a dark disc in a golden ring. */
export const entryIcon = (wish: Wish) =>
  sketch(wish, 88, 88, (pen) => {
    const ground = pen.solid(oval(44, 44, 38), '#3a4284', { line: 2.4, ink: '#171a3c', edge: 0, paint: pen.bloom(0.4, 0.3, 0.85, '#6f7cd0', '#3d468c', '#20254f') });
    const thing = fit(pen, drawFunction(pen, wish.caught[0] ?? ''));
    return ground + pen.stroke(oval(44, 44, 37), GOLD, 4) + pen.stroke(oval(43.4, 43.2, 37.6), '#fff0c0', 1.2, 0.8) + pen.at(12, 11, thing, 0, 0.64);
  });

/** The great tab in the middle of the bottom bar: swords on a red sun. */
export const campaignDisc = (wish: Wish) =>
  sketch(wish, 116, 116, (pen) =>
    pen.halo(58, 58, 57, '#ffb04a', 0.7) +
    pen.solid(oval(58, 58, 49), '#e8702e', { line: 3, ink: '#4a1a10', edge: 0, paint: pen.bloom(0.42, 0.32, 0.8, '#ffb45a', '#e8642c', '#a83420') }) +
    pen.stroke(oval(58, 58, 47), GOLD, 6) + pen.stroke(oval(58, 58, 43), '#8a3418', 2) + pen.stroke(oval(57, 57, 48), '#fff2c4', 1.6, 0.9) +
    pen.at(21, 19, fit(pen, drawFunction(pen, 'battle')), 0, 0.74));

/** The board with the name of a building of the city. */
export function nameBoard(wish: Wish): Sketch {
  const name = wish.name.replace(/^.*\//, '');
  const row = Object.values(rowsOf('AirShipCfg')).find(({ BuildName }) => BuildName === name);
  const text = String(row?.Name ?? saidBy(name) ?? '');
  const width = Math.round(textWidth(text, 26) + 76);
  return sketch(wish, width, 46, (pen) => {
    const end = (x: number) => pen.gem(x, 23, 6, '#e2483a', { sides: 4, line: 2 });
    return pen.solid(`M12 5H${width - 12}Q${width - 2} 23 ${width - 12} 41H12Q2 23 12 5Z`, '#4a2a1a', {
      line: 2.4, ink: '#241008', edge: 2,
      inside: pen.stroke(`M17 9H${width - 17}Q${width - 8} 23 ${width - 17} 37H17Q8 23 17 9Z`, GOLD, 2),
    }) + end(24) + end(width - 24) + pen.words(text, width / 2, 33, 26, { colour: '#ffe9a8', ink: '#2a1208', line: 1.5, spaced: 1 });
  });
}

export const cityAir = (name: string): AirName => (
  ['evening', 'evening', 'dawn', 'violet', 'ice', 'forest'] as const
)[number(/beijing\d_(\d+)/.exec(name)?.[1]) % 6] ?? 'evening';

export const citySky = (wish: Wish) =>
  sketch(wish, CITY.skyWidth, CITY.height, (pen) => drawCitySky(pen, cityAir(wish.name)), 1);

/** One of the pictures that stand side by side as the city. */
export function cityStrip(wish: Wish, strip: number): Sketch {
  const pen = new Pen(new Dice('city'));
  const { scale, height } = CITY;
  const width = CITY.width / CITY.strips;
  const svg = pen.svg(CITY.width, CITY.height, drawCity(pen, cityAir(wish.name)));
  return {
    svg, width, height, scale, written: false,
    cut: { left: (strip - 1) * width * scale, top: 0, right: strip * width * scale, bottom: height * scale },
  };
}
