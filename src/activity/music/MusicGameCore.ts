/*
 * Runs a round of falling notes: `init` hands over configuration, field and callbacks, and `start`
 * then has `step` called by the timer to move the notes and bring in group after group. The
 * children of `area` are the only list of notes in play. A tapped note calls `onTapNote`, which
 * changes the score or, for a bomb, pauses the field and sets off a chain of blasts; each blast
 * reports to `bombCb`, and the last one tells the owner. `over` clears the field for another
 * `start`, while `exit` gives up the core as well.
 */
import { frames, type Group, random } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ObjectPool } from '../../framework/event/ObjectPool';
import { Singleton } from '../../framework/event/Singleton';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { ShakeScreen } from '../../framework/util/ShakeScreen';
import { windowOf } from '../../framework/view/windowOf';
import { MusicGameNote, NoteType } from './MusicGameNote';

type Play = (typeof Conf.LinkActBubbleTapPlay)[number];
type OnScore = (score: number, isDouble: boolean) => void;

const COLUMNS = 5;
/**
 * Stands for a column without notes. Being larger than any real `y`, it sorts such columns first.
 */
const FREE = Number.MAX_VALUE;
const [JITTER_FROM, JITTER_TO] = [-4, 5];
const HUNDRED = 100;
const [BLAST, POP] = [138, 139];
const STRONG = 2;
/** All have blown up by then. */
const LONGEST_CHAIN = 4000;

/** The field of the music game: notes fall in five columns, and each counts where it is tapped. It is made anew for each window. */
export class MusicGameCore extends Singleton {
  private cfg: Play | undefined;
  /** Holds the notes and nothing else. */
  private area: Group | null = null;
  /**
   * Measured once in `init`, so the area must have its width by then: 720 gives columns of 144.
   */
  private columnWidth = 0;
  private onScore: OnScore = () => {};
  private onBomb: (isBomb: true) => void = () => {};
  private _score = 0;
  private _pause = false;
  /**
   * Raised before it is read, hence -1 at the start. It comes to equal the number of groups once
   * they are used up.
   */
  private groupIdx = -1;
  private bombCnt = 0;
  private doubleCnt = 0;
  /** Milliseconds since the last group. */
  private passTime = 0;
  /** Notes that have still to blow up. */
  private waitBombCnt = 0;
  /**
   * The pending time limit of a chain, kept so that whichever end comes first can cancel it.
   */
  private longest = 0;
  private readonly shake = new ShakeScreen();

  get score(): number {
    return this._score;
  }

  /** Does everything stand still? */
  get pause(): boolean {
    return this._pause;
  }
  set pause(value: boolean) {
    // `step` stays registered and returns early, so the time to the next group stands still too;
    // notes read this flag themselves before they count a tap.
    this._pause = value;
  }

  /** `play` is a row of `LinkActBubbleTapPlay`. */
  init(play: number, area: Group, onScore: OnScore, onBomb: (isBomb: true) => void): void {
    this.cfg = Conf.LinkActBubbleTapPlay[play];
    this.area = area;
    this.columnWidth = area.width / COLUMNS;
    this.onScore = onScore;
    this.onBomb = onBomb;
  }

  /** Begins a round. */
  start(): void {
    const { cfg, area } = this;
    if (!cfg || !area) return;
    this._score = this.bombCnt = this.doubleCnt = this.waitBombCnt = 0;
    this.groupIdx = -1;
    // A full wait is already on the clock, so the first group comes with the first step.
    this.passTime = cfg.GroupCd;
    this._pause = false;
    // A bomb in the round before has switched touches off.
    area.childrenTouchable = true;
    TimerMgr.ins().doFrame(1, 0, this.step, this);
  }

  onTapNote(note: MusicGameNote): void {
    const type = note.getType(), isDouble = type === NoteType.DOUBLE;
    if (type === NoteType.BOMB) return this.blowUp(note);
    // A double gains what is there already: 3 becomes 6, and 0 stays 0. A bad note can't take the
    // score below 0, so 1 less 2 gives 0.
    const gained = isDouble ? this._score : type === NoteType.MINUS ? -note.score : note.score;
    this._score = Math.max(0, this._score + gained);
    note.playAddScore();
    this.onScore(this._score, isDouble);
    SoundMgr.ins().playSoundById(POP);
  }

  /** A note has blown up. */
  bombCb(): void {
    // Once `over` or the time limit has set the count to 0, a late blast is ignored and the round
    // isn't ended twice.
    if (this.waitBombCnt > 0 && --this.waitBombCnt === 0) this.endChain();
  }

  /** Ends the round, and clears the field. */
  over(): void {
    this.shake.stop();
    frames.cancel(this.longest);
    this._pause = true;
    this.waitBombCnt = 0;
    this.area?.clear();
    TimerMgr.ins().remove(this.step, this);
  }

  /** The next `ins` makes a new one. */
  exit(): void {
    this.over();
    if (this.area) this.area.childrenTouchable = true;
    // Has to follow `over`, because notes cleared from the field go into the pool as they leave.
    ObjectPool.clear(MusicGameNote);
    MusicGameCore.drop();
  }

  private step(ms: number) {
    if (this._pause) return;
    this.passTime += ms;
    // Moving comes before making, so a new note spends its first frame at 0.
    this.moveNotes();
    const { GroupCd, GroupNo } = this.cfg!;
    // After the last group the notes still fall, but no more are made.
    if (this.passTime < GroupCd || this.groupIdx === GroupNo.length) return;
    this.passTime = 0;
    this.makeGroup();
  }

  private moveNotes() {
    const area = this.area!, { height } = area;
    // Goes backwards because `destroy` takes the note out of `area` and moves up those behind it.
    for (let i = area.count - 1; i >= 0; i--) {
      const note = area.at(i) as MusicGameNote;
      if (!note.move) continue;
      // `y` is the lower edge, so the note leaves when its top has passed the bottom: with heights
      // of 1000 and 132, beyond 1132.
      if (note.y - note.height > height) note.destroy();
      else note.y += note.speed;
    }
  }

  private makeGroup() {
    const { GroupNo, BombCnt, DoubleCnt } = this.cfg!, group = GroupNo[++this.groupIdx];
    // The first call past the end lands here and leaves `groupIdx` equal to the length, which
    // keeps `step` from calling again.
    if (!group) return console.error('config is null !!!');
    const { RandomCnt, AddScope, ReduceScope, BombRate, DoubleRate, AddWeight, ReduceWeight } = group;
    const count = random.whole(...RandomCnt), notes: MusicGameNote[] = [];
    const add = (type: number, score = 0) => {
      const note = ObjectPool.pop(MusicGameNote);
      note.setType(this.cfg!.Bubble, type, score);
      notes.push(note);
    };
    // A note that comes alone is never a bomb or a double. The draw includes both 0 and 100, so a
    // rate of 100 is always met and one of 0 still now and then.
    const comes = (made: number, most: number, rate: number) => count > 1 && made < most && random.whole(0, HUNDRED) <= rate;
    if (comes(this.bombCnt, BombCnt, BombRate)) {
      this.bombCnt++;
      add(NoteType.BOMB);
    }
    if (comes(this.doubleCnt, DoubleCnt, DoubleRate)) {
      this.doubleCnt++;
      add(NoteType.DOUBLE);
    }
    // Good ones are rounded up: 3 left at weights 1 and 1 give 2 good and 1 bad. A single note is
    // good whatever the weights.
    const left = count - notes.length, plus = count === 1 ? 1 : Math.ceil((left * AddWeight) / (AddWeight + ReduceWeight));
    for (let i = 0; i < left; i++) {
      if (i < plus) add(NoteType.PLUS, random.whole(...AddScope));
      else add(NoteType.MINUS, random.whole(...ReduceScope));
    }
    this.place(notes);
  }

  private place(notes: MusicGameNote[]) {
    const columns = this.columnsFor(notes.length), { columnWidth } = this;
    // Bomb and double were made first, so in reverse they are added last, above the others. There
    // are never more than five columns, and in a larger group these two would be the first to get
    // none and go back to the pool.
    for (const note of notes.reverse()) {
      const [column] = columns.splice(random.whole(0, columns.length - 1), 1);
      if (column === undefined) {
        console.warn('没有空余的音轨');
        ObjectPool.push(note);
        continue;
      }
      note.atColumn = column;
      // The middle of the column, give or take a few pixels: column 2 of width 144 gives 360, so
      // 356 to 365.
      note.x = columnWidth * (column + 0.5) + random.whole(JITTER_FROM, JITTER_TO);
      note.y = 0;
      this.area!.add(note);
    }
  }

  /** The free columns; where they are too few, those too whose last note has fallen furthest. */
  private columnsFor(count: number): number[] {
    const area = this.area!, highest = Array<number>(COLUMNS).fill(FREE);
    for (let i = 0; i < area.count; i++) {
      const { atColumn, y } = area.at(i) as MusicGameNote;
      // Keeps the smallest `y`, that of the note nearest the top, since that one decides how much
      // room a new note has.
      highest[atColumn] = Math.min(highest[atColumn]!, y);
    }
    const free = highest.filter((y) => y === FREE).length;
    // With 300, 900, 200, 800 and 100 in the columns and two notes to place, this gives columns 1
    // and 3. If more columns are free than needed, all the free ones are returned and `place`
    // draws among them.
    return [...highest.keys()].sort((a, b) => highest[b]! - highest[a]!).slice(0, Math.max(count, free));
  }

  /** All that still fall blow up, one after the other. */
  private blowUp(bomb: MusicGameNote) {
    const area = this.area!;
    this._pause = true;
    SoundMgr.ins().playSoundById(BLAST);
    this.shake.setShakeType(STRONG, [windowOf(area) ?? area]);
    area.childrenTouchable = false;
    for (let i = 0; i < area.count; i++) {
      const note = area.at(i) as MusicGameNote;
      // The bomb stopped moving when it was hit, so it has to be named here; notes already tapped
      // are left to finish their own show. The counter hands out the places 0, 1, 2 and ends as
      // the number of blasts to wait for.
      if (note.move || note === bomb) note.delayPlayBombEff(this.waitBombCnt++);
    }
    this.longest = frames.after(LONGEST_CHAIN, this.endChain, this);
  }

  private endChain() {
    // Both the last blast and the time limit lead here. Setting the count to 0 and cancelling the
    // limit keeps the other one from telling the owner again. The pause stays on until the next
    // `start`.
    this.waitBombCnt = 0;
    frames.cancel(this.longest);
    this.shake.stop();
    this.onBomb(true);
  }
}
