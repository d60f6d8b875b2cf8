import { parse } from 'subsrt-ts';

/** A subtitle with its start and end in seconds. */
export interface Cue {
  start: number;
  end: number;
  text: string;
}

/** Parses SRT and VTT files as VTT: the library's SRT parser skips subtitles without a number or with a position. */
export function parseCues(content: string): Cue[] {
  // `trim` also removes a byte order mark, which would make the parser miss the first subtitle.
  const cues = parse(content.replaceAll('\r', '').trim(), { format: 'vtt' }).flatMap((caption) =>
    caption.type === 'caption'
      ? { start: caption.start / 1000, end: caption.end / 1000, text: caption.text.trim().replaceAll('&amp;', '&') }
      : [],
  );
  return cues.sort((one, other) => one.start - other.start);
}

/**
 * Whether a player can show a subtitle file. It has to be UTF-8, with blank lines between the subtitles: without them,
 * the first subtitle would contain the text and times of all others.
 */
export function areLegible(file: Uint8Array<ArrayBuffer>) {
  const content = new TextDecoder().decode(file);
  const cues = parseCues(content);
  return cues.length > 0 && !content.includes('\uFFFD') && !cues.some(({ text }) => text.includes('-->'));
}

export function cueAt(cues: Cue[], position: number) {
  let [low, high] = [0, cues.length - 1];
  while (low <= high) {
    const middle = (low + high) >> 1;
    const cue = cues[middle]!;
    if (position < cue.start) high = middle - 1;
    else if (position > cue.end) low = middle + 1;
    else return cue;
  }
  return undefined;
}
