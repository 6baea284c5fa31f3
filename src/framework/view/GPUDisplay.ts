/*
 * Draws a small panel with texture memory, frame rate and costs, and counts of skeletons and
 * objects. The panel reads the memory itself, at once on entering the stage and then by a timer
 * until it leaves. The other two labels change only from outside: a caller hands figures to
 * `updateFPS`, which refreshes the skeleton counts as its last step.
 */
import { assets, Group, Label, type Run, Shape } from '../../engine';
import { DBFactory } from '../anim/DBFactory';
import { TimerMgr } from '../event/TimerMgr';
import { SECOND } from '../util/milliseconds';
import { StageUtils } from './StageUtils';

/** A frame of the last second, on average. Costs are milliseconds. */
export interface FrameCost {
  fps: number;
  costRender: number;
  costTicker: number;
}

/** Writes how much texture memory there is now, and how much there was a second ago, in bytes. */
export type MemoryText = (now: number, before: number) => Run[];

const KEPT = 101;
const KILO = 1024;
const GREW = 0xfff9ec;
const FELL = 0x18fefe;

/** Statistics for developers: memory, frames, skeletons. */
export class GPUDisplay extends Group {
  private readonly labMemory = label(4, 24);
  private readonly labFrames = label(40, 22);
  private readonly labSkeletons = label(110, 22);
  private readonly colorNormal = 0xffffff;
  private readonly colorWarn = 0xffff00;
  private readonly colorHot = 0xff0000;
  /**
   * Zero before the first reading, so that one shows the whole memory as growth. It is kept while
   * the panel is off the stage.
   */
  private lastGPU = 0;
  private readonly arrFps: number[] = [];
  private readonly arrCost: [ticker: number, render: number][] = [];

  constructor(
    private readonly textFlowFn: MemoryText | null = null,
    alpha = 0.4,
    colour = 0x000000,
  ) {
    super();
    this.childrenTouchable = false;
    // Added before the labels, so that it lies behind them.
    this.add(new Shape().rect({ x: 0, y: 0, width: 280, height: 180 }, colour, alpha));
    for (const text of [this.labMemory, this.labFrames, this.labSkeletons]) this.add(text);
  }

  /** Reads the texture memory. */
  update(): void {
    const now = assets.textureBytes;
    this.labMemory.runs = (this.textFlowFn ?? this.getTextFlow).call(this, now, this.lastGPU);
    this.lastGPU = now;
  }

  getTextFlow(now: number, before: number): Run[] {
    // Rounds towards the larger number: one byte more gives +1K, while 1536 bytes less give -1K.
    const change = Math.ceil((now - before) / KILO);
    const grew = now >= before;
    return [
      { text: `GPU ${(now / KILO / KILO).toFixed(2)}M ` },
      { text: `${grew ? '+' : ''}${change}K`, colour: grew ? GREW : FELL },
    ];
  }

  /** Shows how the frames of a second were; `repeat` shows the last ones again. */
  updateFPS(cost: FrameCost, repeat = false): void {
    const { arrFps, arrCost } = this;
    if (!repeat) {
      arrFps.push(cost.fps);
      arrCost.push([cost.costTicker, cost.costRender]);
    }
    // A call adds one entry at most, so dropping one is enough. Both lists shrink together to keep
    // each rate beside its costs.
    if (arrFps.length > KEPT) {
      arrFps.shift();
      arrCost.shift();
    }
    const average = Math.floor(arrFps.reduce((sum, fps) => sum + fps, 0) / arrFps.length);
    const [ticker, render] = arrCost.at(-1) ?? [0, 0];
    this.labFrames.text =
      `${arrFps.at(-1)} FPS\n` +
      `min${Math.min(...arrFps)} max${Math.max(...arrFps)} avg${average}\n` +
      `Cost>> Ticker${ticker} Render${render}`;
    this.updateDBInfo();
  }

  /** Counts what the skeletons are made of. */
  updateDBInfo(): void {
    const { numBones, numTriangles, numAnis, numSlots } = DBFactory.getDBInfo();
    const [objects, skeletons] = StageUtils.DisplayNums(StageUtils.stage);
    this.labSkeletons.runs = [
      this.part('B_', numBones, 500, 600),
      this.part('M_', numTriangles, 2000, 3000),
      { text: '\n' },
      this.part('Ani_', numAnis, 30, 40),
      this.part('S_', numSlots, 600, 800),
      { text: `\nDbs_${skeletons} Obj_${objects} ` },
    ];
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.update();
    TimerMgr.ins().doTimer(SECOND, 0, this.update, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    // Ends the timer begun in `enteredStage`; without this it would go on reading memory, and a
    // return would add to it.
    TimerMgr.ins().removeAll(this);
  }

  private part(name: string, value: number, warn: number, hot: number): Run {
    // The limits themselves still count as below: with 500 and 600, 500 bones are white, 501
    // yellow and 601 red.
    const colour = value > hot ? this.colorHot : value > warn ? this.colorWarn : this.colorNormal;
    return { text: `${name}${value} `, colour };
  }
}

function label(y: number, size: number): Label {
  return Object.assign(new Label(), { x: 4, y, size, lineGap: -6 });
}
