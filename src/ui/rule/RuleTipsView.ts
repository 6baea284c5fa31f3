import { RuleTipsViewOnLogin } from '../kit/RuleTipsViewOnLogin';

/** A rule beside what was tapped. */
export class RuleTipsView extends RuleTipsViewOnLogin {}
