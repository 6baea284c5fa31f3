import { Label } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { fitWords } from '../kit/fitWords';
import { onPicture } from '../kit/look';
import { PropItemInfo } from '../../records/PropItemInfo';
import { BasePropItem } from './BasePropItem';

const SHORT = 6;
/** A name can be so much wider than the icon. */
const AROUND = 36;
/** The dark line around it over a scene. */
const { edge, edgeColour } = onPicture.note;

/** An icon with the name of the thing under it. */
export class BasePropItemWithName extends BasePropItem {
  /** From the icon to the name, and how large that is written. */
  static labTop = 8;
  static labBaseSize = 22;

  /** Does it stand on a dark ground? */
  isDark = false;
  private readonly label = new Label();
  private labSize = 0;
  private labMoved = 0;

  /** How high it is with the name. Other languages need two lines. */
  static get defaultHeight(): number {
    const { DEFAULT_SIZE, labTop, labBaseSize } = this;
    return DEFAULT_SIZE + labTop + labBaseSize + (CommonUtils.getIsCn() ? 0 : 20);
  }

  get textColor(): number {
    return this.label.colour;
  }
  set textColor(colour: number) {
    this.label.colour = colour;
  }

  get size(): number {
    return this.labSize;
  }
  set size(size: number) {
    this.labSize = size;
    fitWords(this.label, size, this.width + AROUND);
  }

  /** Moves the name down; what holds the icon makes room. */
  setlabTop(by: number): void {
    this.labMoved = by;
    const { DEFAULT_SIZE, labTop, labBaseSize, defaultHeight } = this.constructor as typeof BasePropItemWithName;
    this.label.y = DEFAULT_SIZE + labTop + by;
    this.height = defaultHeight + by + Math.max(0, this.size - labBaseSize);
  }

  setBackVisible(on: boolean): void {
    this.ui.backImg.visible = on;
  }

  setLabTopVisible(on: boolean): void {
    this.label.visible = on;
  }

  /** Another name; `cut` keeps it short. */
  setNameLab(name: string, cut = false): void {
    this.label.text = cut && CommonUtils.getIsCn() ? name.slice(0, SHORT) : name;
    fitWords(this.label, this.labSize, this.width + AROUND);
    const { propInfo: info } = this;
    if (this.isDark) Object.assign(this.label, { edge, edgeColour });
    if (info) this.textColor = ColorUtil.getColorByQuality(info.Rare ?? 1, info.PropType === 'hero', this.isDark);
  }

  override refreshUI(info: PropItemInfo | null | undefined): void {
    super.refreshUI(info);
    const name = this.propCnf ? PropItemInfo.getName(this.propCnf) : '';
    // The icon of a hero does not say how many there are.
    this.setNameLab(info?.PropType === 'hero' && info.Num! > 1 ? `${name} ×${info.Num}` : name);
  }

  protected override built(): void {
    const { labBaseSize } = this.constructor as typeof BasePropItemWithName;
    this.add(Object.assign(this.label, { midX: 0, alignX: 'middle' }));
    this.size = labBaseSize;
    this.setlabTop(this.labMoved);
  }
}
