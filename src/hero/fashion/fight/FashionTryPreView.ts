import { RoleDemoFightView } from '../../collection/fight/RoleDemoFightView';

/** A hero shows how he fights in a skin. */
export class FashionTryPreView extends RoleDemoFightView {}
