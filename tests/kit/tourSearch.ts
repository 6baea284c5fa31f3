import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { filesIn, nameOf } from '../../tools/data/sources';
import { windowNames } from '../../tools/data/windows';
import { enter, type Known, visitAll, waysOf, wings, writeWays } from './tour';
import { DEEPEST } from './tourCrawl';
import { starts } from './tourStarts';

const noGame = 'its small game is not among those that are played';
const noTalk = 'talks that are over are read in the record of the story';
const madeOf = 'others are made of it';

/** Nobody comes to them from the city. */
const UNOPENED: Readonly<Record<string, string>> = {
  AbattoirScrollerComponent: 'the league shows its tiers in a list',
  CadvarenaFightResultView: 'the adventure arena tells in passing how a battle ended',
  ColorCokeView1: noGame, EGView: noGame, SGView: noGame, SGameRewardItemTipsView: noGame, WolfColonyMiniDialogView: noGame,
  FoodDialogLookView: noTalk, PlotDialogLookView: noTalk,
  GuildView: 'it leads on to the hall or to the list of guilds, and is never there itself',
  MGTowerGameChapterNewOpen: 'the small games have no tower',
  PlotArrayBView: 'no event tells that story',
  ThemeActivitypJumpView: 'it leads on to the page of the event, and is never there itself',
  RechargeJumpView: 'it leads on to the best offer, and is never there itself',
  EquipReplaceView2: 'pieces are replaced in EquipReplaceView', GuideFightDialogView: 'the opening story is over before',
  ImmortalGirtPrivilegeView: 'no item unlocks that privilege', TianMingAdd: 'it has no content of its own',
  TipHeroCrystal: 'there is no such thing', UnlockedView: madeOf, MaterialPickView: madeOf, RewardView3: madeOf,
  InvestView: 'a page of the welfare window',
};

/** So many windows are looked through for a way to a new one, and so far is it from those that name it. */
const MOST = 12;
const FAR = 3;
const TAPS = 400;

const wingOf = (file: string) => file.split('/')[1]!;

const sources = () => filesIn('src', '.ts').filter((file) => !/\.(test|d)\.ts$/.test(file)).map((file) => [file, readFileSync(file, 'utf8')] as const);

/** Battles and how they end have a tour of their own; so have the kit and the gallery, which no player sees. */
const isElsewhere = (file: string) => /\/fight\/|\/kit\/|Result|^src\/(battle|gallery|framework)\//.test(file);

/** Others are made of it, or hold it: it is no window by itself. */
function isPart(file: string, all: ReturnType<typeof sources>): boolean {
  const name = nameOf(file), use = new RegExp(`(extends |is: '|rowClass: '|new |: )?\\b${name}\\b`, 'g');
  if (readFileSync(file, 'utf8').includes(`export abstract class ${name}`)) return true;
  const uses = all.filter(([one]) => one !== file).flatMap(([, text]) => [...text.replace(/^import .*$/gm, '').matchAll(use)]);
  return uses.length > 0 && uses.every(([, as]) => as);
}

/** The windows that name that one in their source; else those that name its controllers, rows and models. */
function openersOf(name: string, known: ReadonlySet<string>, all: ReturnType<typeof sources>): string[] {
  const openers: string[] = [], seen = new Set([name]);
  for (let names = [name], far = 0; far < FAR && openers.length < MOST; far++) {
    const word = new RegExp(`\\b(${names.join('|')})\\b`);
    names = all.filter(([file, text]) => !seen.has(nameOf(file)) && word.test(text)).map(([file]) => nameOf(file));
    for (const one of names) seen.add(one);
    openers.push(...names.filter((one) => known.has(one)));
  }
  return openers.slice(0, MOST);
}

/** Taps through those windows until that one is there. */
async function search(name: string, openers: readonly string[], ways: Readonly<Record<string, Known>>): Promise<Known | undefined> {
  for (const start of new Set(openers.map((one) => ways[one]!.start))) {
    const { crawl } = await enter(starts[start]);
    crawl.mayGoOn = () => !crawl.ways.has(name) && crawl.taps < TAPS;
    for (const one of openers) if (ways[one]!.start === start && crawl.mayGoOn()) await crawl.search(one, ways[one]!, DEEPEST - 1);
    crawl.end();
    const [way] = crawl.ways.get(name) ?? [];
    if (way) return { start, ...way };
  }
  return undefined;
}

/** Each window of these wings has a way. One that is new is searched for, visited like all others, and its way is noted down. */
export function searchNew(...wanted: string[]): void {
  test(`a player comes to each window of ${wanted.join(', ')}`, async () => {
    const ways: Record<string, Known> = Object.assign({}, ...wings().map(waysOf)), known = new Set(Object.keys(ways));
    const names = windowNames(), isNew = (name: string) => names.has(name) && !known.has(name) && !UNOPENED[name];
    const faults: string[] = [], all = sources();
    const files = all.map(([file]) => file).filter((file) => wanted.includes(wingOf(file)) && isNew(nameOf(file)) && !isElsewhere(file));
    for (const file of files.filter((one) => !isPart(one, all))) {
      const name = nameOf(file), openers = openersOf(name, known, all), way = await search(name, openers, ways);
      if (way) {
        const wrong = await visitAll(way.start, [[name, way]]);
        if (!wrong.length && !process.env['CI']) writeWays(wingOf(file), { ...waysOf(wingOf(file)), [name]: way });
        faults.push(...wrong);
      } else if (openers.length) {
        const states = [...new Set(openers.map((one) => ways[one]!.start))].join(', ');
        faults.push(`${name}: ${openers.join(', ')} do not lead there as ${states}; tourStarts.ts lacks the state in which a player meets it`);
      } else faults.push(`${name}: no window that a player reaches opens it`);
    }
    expect(faults).toEqual([]);
  });
}
