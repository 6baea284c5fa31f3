/** `U+20-22,U+41` as code points. */
export function codesOf(ranges: string): number[] {
  return ranges.split(',').flatMap((range) => {
    // A single code such as U+41 has no second part, so last falls back to first and the result is
    // one code; U+20-22 gives 32, 33 and 34.
    const [first = 0, last = first] = range.trim().replace('U+', '').split('-').map((hex) => parseInt(hex, 16));
    return Array.from({ length: last - first + 1 }, (_, i) => first + i);
  });
}

/** Sorted code points as `20-22,41`. */
export function rangesOf(codes: readonly number[]): string {
  const ranges: string[] = [];
  for (let i = 0; i < codes.length; i++) {
    const first = codes[i]!;
    let last = first;
    // Moves i itself, so the outer loop resumes after the run.
    while (codes[i + 1] === last + 1) last = codes[++i]!;
    ranges.push(first === last ? first.toString(16) : `${first.toString(16)}-${last.toString(16)}`);
  }
  return ranges.join(',');
}
