import { EquipRenderer } from './EquipRenderer';

/** A piece for an empty place. */
export class EquipNormalRendererLight extends EquipRenderer {}
