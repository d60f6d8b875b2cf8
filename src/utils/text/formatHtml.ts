import { Parser } from 'htmlparser2';

export const TEXT = 1;
export const IMAGE = 2;
export const TABLE = 3;

/** A stretch of a paragraph; with `href` it is a link. */
export interface TextRun {
  text: string;
  href?: string;
}

export interface Paragraph {
  type: typeof TEXT;
  text: string;
  look?: 'heading' | 'listItem' | 'caption';
  /** The same text in stretches, when some of them are links. */
  runs?: TextRun[];
}

interface Picture {
  type: typeof IMAGE;
  /** Its address. */
  text: string;
}

interface Table {
  type: typeof TABLE;
  rows: string[][];
}

export type ArticleBlock = Paragraph | Picture | Table;

/** The text between two tags. */
interface Words extends TextRun, Pick<Paragraph, 'type' | 'look'> {
  /** The tag that was opened last. */
  tagname: string;
  beginsBlock: boolean;
}

type Piece = Words | Picture | Table;

const SILENT_TAGS = ['script', 'style', 'title', 'template', 'iframe', 'video', 'audio', 'svg', 'select', 'textarea'];
const BREAKING_TAGS = ['p', 'br', 'div', 'hr', 'section', 'blockquote', 'pre', 'dt', 'dd', 'tr', 'td', 'th'];

function lookOf(tagname: string): Paragraph['look'] {
  if (/^h[1-6]$/.test(tagname)) return 'heading';
  if (tagname === 'li') return 'listItem';
  return tagname === 'figcaption' || tagname === 'caption' ? 'caption' : undefined;
}

/** Characters that some editors set apart from the text around them. */
const LONE_CHARACTERS = ['&', '’', '“', '”', '·'];

/** What the source page's own controls leave behind in an article. */
const FURNITURE = [
  ['Previous', 'span'],
  ['Next', 'span'],
  ['1/1', 'strong'],
  ['小', 'span'],
  ['中', 'span'],
  ['大', 'span'],
  ['繁', 'a'],
] as const;

const isWords = (piece: Piece | undefined): piece is Words => piece?.type === TEXT;

function tableOf(pieces: Piece[], cells: number[][]): Table | undefined {
  const starts = cells.flat();
  // Pages also use tables to arrange pictures, other tables or a single column of text.
  if (!cells.some((row) => row.length > 1) || !pieces.slice(starts[0]).every(isWords)) return undefined;
  let next = 0;
  const textFrom = (start: number) =>
    toBlocks(pieces.slice(start, starts[++next]))
      .map((block) => (block.type === TEXT ? block.text : ''))
      .join('\n');
  return { type: TABLE, rows: cells.filter((row) => row.length).map((row) => row.map(textFrom)) };
}

function readPieces(html: string) {
  const pieces: Piece[] = [];
  const open: { name: string; href?: string }[] = [];
  /** Of each open table: row by row, the piece with which each cell begins. */
  const tables: number[][][] = [];
  let tagname = '';
  let text = '';
  let beginsBlock = true;

  const isSilent = () => open.some(({ name }) => SILENT_TAGS.includes(name));

  function endText() {
    const line = text.replace(/[\r\n]+[ \t]*/g, '');
    text = '';
    if (!line || isSilent()) return;
    const look = open.map(({ name }) => lookOf(name)).find(Boolean);
    const href = open.find((tag) => tag.href)?.href;
    pieces.push({ type: TEXT, text: line, tagname, beginsBlock, look, href });
    beginsBlock = false;
  }

  function endTable() {
    const cells = tables.pop() ?? [];
    const table = tableOf(pieces, cells);
    if (table) pieces.splice(cells.flat()[0] ?? 0, Infinity, table);
  }

  const parser = new Parser({
    ontext: (part) => {
      text += part;
    },
    onopentag: (name, { src, href = '' }) => {
      endText();
      tagname = name;
      open.push({ name, ...(name === 'a' && /^https?:\/\//i.test(href) && { href }) });
      if (BREAKING_TAGS.includes(name) || lookOf(name)) beginsBlock = true;
      if (name === 'img' && src && !src.endsWith('.gif') && !isSilent()) pieces.push({ type: IMAGE, text: src });
      if (name === 'table') tables.push([[]]);
      if (name === 'tr') tables.at(-1)?.push([]);
      if (name === 'td' || name === 'th') tables.at(-1)?.at(-1)?.push(pieces.length);
    },
    onclosetag: (name) => {
      endText();
      open.pop();
      if (name === 'table') endTable();
      if (name === 'table' || lookOf(name)) beginsBlock = true;
    },
    onend: endText,
  });
  parser.end(html);
  return pieces;
}

function paragraphOf(words: Words[]): Paragraph {
  const text = words.map((piece) => piece.text).join('');
  const look = words[0]?.look;
  const shown = words.slice(words.findIndex((piece) => piece.text.trim()));
  const runs = shown.map(({ text: run, href }, at) => ({ text: at ? run : run.trimStart(), ...(href && { href }) }));
  return { type: TEXT, text: text.trim(), ...(look && { look }), ...(runs.some(({ href }) => href) && { runs }) };
}

function toBlocks(pieces: Piece[]): ArticleBlock[] {
  const groups: (Words[] | Picture | Table)[] = [];
  for (const piece of pieces) {
    const last = groups.at(-1);
    if (!isWords(piece)) groups.push(piece);
    else if (Array.isArray(last) && !piece.beginsBlock) last.push(piece);
    else groups.push([piece]);
  }
  return groups
    .map((group) => (Array.isArray(group) ? paragraphOf(group) : group))
    .filter((block) => block.type === TABLE || block.text);
}

/** The HTML body of an article as a flat list of paragraphs, pictures and tables. Nothing in it is ever run. */
export function formatHtml(html: string): ArticleBlock[] {
  const pieces = readPieces(html);
  const is = (text: string, tagname: string) => (piece: Piece) =>
    isWords(piece) && piece.text === text && piece.tagname === tagname;

  const separator = pieces.find(is('·', 'span'));
  const isLone = (piece: Piece) => piece === separator || LONE_CHARACTERS.some((sign) => is(sign, 'p')(piece));
  for (let at = 0; at < pieces.length; at++) {
    if (!isLone(pieces[at]!)) continue;
    // The piece after it is used up, even if that is such a sign too.
    for (const joined of [pieces[at], pieces[++at]]) if (isWords(joined)) joined.beginsBlock = false;
  }

  for (const [text, tagname] of FURNITURE) {
    const control = pieces.find(is(text, tagname));
    if (isWords(control)) control.text = '';
  }
  return toBlocks(pieces);
}
