import { type ActLook, PlotActView1 } from './PlotActView1';

/** Announces a story of two heroes. */
export class PlotActView2 extends PlotActView1 {
  protected override get look(): ActLook {
    return { style: 'plot2', y: 265, titleY: 842, effect: ['nz_tanchuang', 360, 720] };
  }
}
