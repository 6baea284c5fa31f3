/*
 * Plays the life of one simulated player, a first hour and then day after day, and prints how far
 * he has come; other options list items or write the campaign's levels instead. main builds the
 * data, begins one Life and hands it to firstSitting and laterDay, while Openings looks at it
 * between the steps. All progress is kept in that Life, and the printing functions read it, though
 * showFlows also empties the flows that it prints. The number that main returns is 0, or 1 when a
 * list of items or openings has something to complain about.
 */
import { writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { ready } from '../sandbox/battle/ready';
import { HOUR, MINUTE } from '../src/framework/util/seconds';
import { buildData } from './data/build';
import { campaignText } from './economy/campaign';
import { type Flow, itemFlows } from './economy/items';
import { Life } from './economy/Life';
import { ENOUGH, Openings } from './economy/openings';
import { partsIn } from './economy/parts';
import { powerBySource } from './economy/sources';
import { numberIn } from './WrongWord';

/** The first sitting, from nine in the morning on, and the hours at which he comes later; at one of them he also has time for the tower. */
const FIRST = HOUR;
/**
 * In the order in which they come after the first sitting at nine. waitFor only goes forward, so
 * the 9 after the 19 is the next morning, and each day of the output ends there.
 */
const VISITS = [{ hour: 14, tower: 0 }, { hour: 19, tower: 0 }, { hour: 9, tower: 10 * MINUTE }];
const CAMPAIGN = 10 * MINUTE;
const RUNS = 10 * MINUTE;
/**
 * Used twice after each defeat in firstSitting: as the limit for the tower, then as time that
 * simply passes. The second keeps the loop moving when there is nothing to fight.
 */
const AFTER_DEFEAT = 2 * MINUTE;

export const HELP = `npm run economy -- [options]
  --days N         a player's life for so many days after his first hour, 30 if left out; he plays 40 minutes on each
  --seed N         his luck, 1 if left out
  --plain          he summons nobody
  --pays YUAN      he pays so much on his first evening: 6, 30, 68, 128, 198, 328 or 648
  --flows          also where his heroes' power comes from, and what each day brings and takes, by where it comes from
  --opens          also what opens to him on which day
  --items [WORD]   instead: which items nothing gives or nothing takes, or both for those whose name or number has the word
  --levels         instead: writes the levels of the campaign anew, by the rule in tools/economy/campaign.ts`;

const named = (items: readonly Flow[]) => items.map(({ no, name }) => `${no} ${name}`).join(', ') || 'none';

function showItems(word: string) {
  const items = itemFlows();
  if (word) {
    for (const { no, name, from, use } of items.filter((one) => `${one.no} ${one.name}`.includes(word))) {
      console.log(`${no} ${name}\n  from  ${from.join(', ') || '-'}\n  for   ${use.join(', ') || '-'}`);
    }
    return 0;
  }
  // An item that nothing gives and nothing takes is in neither list; only a search by word shows
  // it.
  const useless = items.filter(({ from, use }) => from.length && !use.length);
  const missing = items.filter(({ from, use }) => !from.length && use.length);
  console.log(`Given, and good for nothing: ${named(useless)}\n`);
  console.log(`Good for something, and given by nothing: ${named(missing)}`);
  return useless.length + missing.length ? 1 : 0;
}

function showDay(when: string, life: Life) {
  const { campaign, tower } = life.state, money = ['Cash', 'HeroExp', 'RealYuanBao'].map((key) => `${key} ${life.number(key)}`).join(', ');
  console.log(`${when.padEnd(12)} level ${life.number('Grade')}, campaign ${campaign.won}, tower ${tower.lv[5]}, heroes ${life.heroes}, ${money}`);
}

function showFlows(life: Life) {
  console.log(`    power by source, in percent: ${powerBySource(life).map((one) => one.join(' ')).join(', ')}`);
  // takeFlows starts a new record, so each call prints what came since the last one. Amounts are
  // net: a source that gave 50 of something and took 50 again is left out for it.
  for (const [source, flow] of life.takeFlows()) {
    const changes = [...flow].filter(([, amount]) => amount).map(([key, amount]) => `${key} ${amount}`);
    if (changes.length) console.log(`    ${source}: ${changes.join(', ')}`);
  }
}

function showOpenings({ days }: Openings) {
  for (const [day, names] of days) console.log(`day ${day} opens ${names.join(', ')}${names.length > ENOUGH ? ': too much at once' : ''}`);
  return [...days.values()].some(({ length }) => length > ENOUGH) ? 1 : 0;
}

/** He fights on and on; after a defeat he looks elsewhere for a while. */
function firstSitting(life: Life) {
  // `hasLost` stays true after the first defeat. From then on collect may use the free fast hook,
  // and no further defeat prints a line.
  for (let hasLost = false; life.played < FIRST && !life.isAtEnd;) {
    life.collect(hasLost);
    life.grow();
    // A refused level gives undefined and is treated like a lost one.
    if (life.level()) continue;
    if (!hasLost) showDay(`${Math.round(life.played / MINUTE)} min`, life);
    hasLost = true;
    life.tower(AFTER_DEFEAT);
    life.realms();
    life.pass(AFTER_DEFEAT);
  }
}

/** What he does with each feature lies in `visits` whenever he comes, and in `days` once a day. */
async function laterDay(life: Life, openings: Openings) {
  const visits = await partsIn('visits'), days = await partsIn('days');
  for (const { hour, tower } of VISITS) {
    life.waitFor(hour);
    life.collect(true);
    // Looked at before and after the campaign, as mail and won levels can both change what is open
    // to him.
    openings.look();
    for (const part of visits) part(life);
    life.grow();
    // Only the morning visit has time for the tower, so this happens once a day.
    if (tower) life.strengthen();
    life.campaign(CAMPAIGN);
    openings.look();
    if (!tower) continue;
    life.tower(tower);
    life.realms();
  }
  // Both come after the last visit, on the morning that ends the day.
  life.tries(RUNS);
  for (const part of days) part(life);
}

export async function main(args: string[]) {
  const { values, positionals } = parseArgs({
    args, allowPositionals: true, options: {
      items: { type: 'boolean' }, levels: { type: 'boolean' }, flows: { type: 'boolean' }, opens: { type: 'boolean' },
      days: { type: 'string', default: '30' }, seed: { type: 'string', default: '1' },
      plain: { type: 'boolean', default: false }, pays: { type: 'string', default: '0' },
    },
  });
  const days = numberIn(values.days, '--days'), seed = numberIn(values.seed, '--seed');
  // Written first, so that the build which follows starts from the new rows.
  if (values.levels) writeFileSync('game/tables/pve/CampaignData.json', campaignText());
  await buildData();
  if (values.levels) return 0;
  if (values.items) return showItems(positionals[0] ?? '');
  ready();
  const life = await Life.begin({ seed, draws: !values.plain, pays: numberIn(values.pays, '--pays') });
  const openings = new Openings(life);
  firstSitting(life);
  openings.look();
  showDay('first hour', life);
  // It comes after the line of the first hour, but what it takes still counts among the flows
  // printed for that hour.
  life.strengthen();
  if (values.flows) showFlows(life);
  for (let day = 1; day <= days; day++) {
    await laterDay(life, openings);
    showDay(`day ${day}`, life);
    if (values.flows) showFlows(life);
  }
  return values.opens ? showOpenings(openings) : 0;
}
