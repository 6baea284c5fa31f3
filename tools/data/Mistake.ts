/** Something wrong in a source file, in one line that names the place. */
export class Mistake extends Error {
  override name = 'Mistake';
}
