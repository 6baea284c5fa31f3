import { RuleTipsViewOnLogin } from '../../login/screens/RuleTipsViewOnLogin';

/** A rule beside what was tapped. */
export class RuleTipsView extends RuleTipsViewOnLogin {}
