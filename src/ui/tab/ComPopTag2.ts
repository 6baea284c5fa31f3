import { ComPopTag } from './ComPopTag';
import { ComPopTag2SKin } from './tabSkins';

/** A small heading between two lines. */
export class ComPopTag2 extends ComPopTag {
  static override skin: object = ComPopTag2SKin;
}
