import { type ActLook, PlotActView1 } from './PlotActView1';

/** Announces a story drawn in jade. */
export class PlotActView3 extends PlotActView1 {
  protected override get look(): ActLook {
    return { style: 'plot3', x: 4, effect: ['ts_tanchuang', 360, 720] };
  }
}
