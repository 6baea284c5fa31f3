import { type ColourMatrix, Group, type Visual } from '../../engine';

const GREY: ColourMatrix = [0.3, 0.6, 0, 0, 0, 0.3, 0.6, 0, 0, 0, 0.3, 0.6, 0, 0, 0, 0, 0, 0, 1, 0];
const DARK: ColourMatrix = [0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0];
const WHITE: ColourMatrix = [0, 0, 0, 0, 255, 0, 0, 0, 0, 255, 0, 0, 0, 0, 255, 0, 0, 0, 1, 0];

/** Adds to red, green and blue, each 0 to 255. */
const lifted = (r: number, g: number, b: number): ColourMatrix => [1, 0, 0, 0, r, 0, 1, 0, 0, g, 0, 0, 1, 0, b, 0, 0, 0, 1, 0];
const BRIGHT = lifted(100, 100, 100);

/** Changes the colours of what is shown, with all that it holds. It costs nothing to speak of. */
export class ShaderUtil {
  static readonly GRAY_FILTERS: readonly ColourMatrix[] = [GREY];
  static readonly SATURABILITY_FILTERS: readonly ColourMatrix[] = [DARK];
  static readonly BRIGHT_FILTERS: readonly ColourMatrix[] = [BRIGHT];
  static readonly WHITE_FILTERS: readonly ColourMatrix[] = [WHITE];

  /** Grey, or in its own colours. */
  static setGray(object: Visual, on: boolean): void {
    object.matrices = null;
    object.greyed = on;
  }

  /** Grey and dead to touches, or neither. */
  static setGray2(object: Visual, on: boolean): void {
    this.setGray(object, on);
    object.touchable = !on;
  }

  /** Half as bright, or in its own colours. */
  static setSaturability(object: Visual, on: boolean): void {
    object.greyed = false;
    object.matrices = on ? this.SATURABILITY_FILTERS : null;
  }

  // Those that follow answer the filter that they add, for `removeFilter`.

  static addGrayFilter(object: Visual, replace = false): ColourMatrix {
    return this.setObjFilter(object, [...GREY], replace);
  }

  static addSaturability(object: Visual, replace = false): ColourMatrix {
    return this.setObjFilter(object, [...DARK], replace);
  }

  static addRGBColorFilter(object: Visual, { r = 0, g = 0, b = 0 } = {}, replace = false): ColourMatrix {
    return this.setObjFilter(object, lifted(r, g, b), replace);
  }

  static addGrayFilterOrNull(object: Visual, replace: boolean, grey: boolean): void {
    if (grey) this.addGrayFilter(object, replace);
    else this.setGray(object, false);
  }

  static addLightFilter(object: Visual): void {
    this.setObjFilter(object, [...BRIGHT], true);
  }

  static setObjFilter(object: Visual, filter: ColourMatrix, replace = false): ColourMatrix {
    if (replace) this.setGray(object, false);
    object.matrices = [...(object.matrices ?? []), filter];
    return filter;
  }

  static removeFilter(object: Visual, filter: ColourMatrix): void {
    object.matrices = object.matrices?.filter((one) => one !== filter) ?? null;
  }

  /** Gives it and all that it holds their own colours back. */
  static removeAllFilters(object: Visual): void {
    this.setGray(object, false);
    if (object instanceof Group) for (let i = 0; i < object.count; i++) this.removeAllFilters(object.at(i)!);
  }
}
