import { parse } from 'subsrt-ts';

/** A subtitle with its start and end in seconds. */
export interface Cue {
  start: number;
  end: number;
  text: string;
}

/** HTML entities that VTT files may contain, with their characters. */
const ENTITIES: Record<string, string> = { '&amp;': '&', '&lt;': '<', '&gt;': '>', '&nbsp;': ' ' };

/** Parses SRT and VTT files as VTT: the library's SRT parser skips subtitles without a number or with a position. */
const parseCaptions = (content: string) =>
  // `trim` also removes a byte order mark, which would make the parser miss the first subtitle.
  parse(content.replaceAll('\r', '').trim(), { format: 'vtt' }).filter((entry) => entry.type === 'caption');

/** The subtitles of a file, sorted by their start, as `cueAt` expects. */
export function parseCues(content: string): Cue[] {
  const cues = parseCaptions(content).map(({ start, end, text }) => ({
    start: start / 1000,
    end: end / 1000,
    text: text.replace(/&\w+;/g, (entity) => ENTITIES[entity] ?? entity).trim(),
  }));
  return cues.sort((one, other) => one.start - other.start);
}

/**
 * Whether a player can show a subtitle file. It has to be UTF-8, with blank lines between the subtitles: without them,
 * the first subtitle would contain the text and times of all others.
 */
export function canShowSubtitles(file: Uint8Array<ArrayBuffer>) {
  const content = new TextDecoder().decode(file);
  const captions = parseCaptions(content);
  // The decoder writes U+FFFD in place of what is not UTF-8.
  return captions.length > 0 && !content.includes('\uFFFD') && !captions.some(({ text }) => text.includes('-->'));
}

/** The subtitle shown at a position in seconds, found by a binary search, as the player asks several times a second. */
export function cueAt(cues: Cue[], position: number) {
  let low = 0;
  let high = cues.length - 1;
  while (low <= high) {
    const middle = Math.floor((low + high) / 2);
    const cue = cues[middle]!;
    if (position < cue.start) high = middle - 1;
    else if (position > cue.end) low = middle + 1;
    else return cue;
  }
  return undefined;
}
