import { type Handler, Parser } from 'htmlparser2';

export const TEXT = 1;
export const IMAGE = 2;
export const TABLE = 3;

/** A part of a paragraph's text; with `href` it is a link. */
export interface TextRun {
  text: string;
  href?: string;
}

export interface Paragraph {
  type: typeof TEXT;
  text: string;
  /** How a paragraph is drawn. `itemText` is a further paragraph of a list item. */
  look?: 'heading' | 'listItem' | 'itemText' | 'caption';
  /** The number of an item in an ordered list. */
  number?: number;
  /** The paragraph's text in parts, if it contains links. */
  runs?: TextRun[];
}

interface Picture {
  type: typeof IMAGE;
  /** The picture's address. */
  text: string;
}

interface Table {
  type: typeof TABLE;
  rows: string[][];
}

export type ArticleBlock = Paragraph | Picture | Table;

/** A text between two tags. */
interface Words extends TextRun, Pick<Paragraph, 'type' | 'look' | 'number'> {
  /** The tag that was opened last before the text. */
  tagname: string;
  beginsBlock: boolean;
}

type Piece = Words | Picture | Table;

interface ListItem {
  number: number | undefined;
  hasText?: boolean;
}

/** An open tag with what it inherits: walking up the parents each time would be slow in deeply nested pages. */
interface OpenTag extends Pick<Words, 'look' | 'href'> {
  isSilent: boolean;
  item?: ListItem;
  /** Number of the next item in an ordered list. */
  next?: number;
}

const SILENT_TAGS = ['script', 'style', 'title', 'template', 'iframe', 'video', 'audio', 'svg', 'select', 'textarea'];
const BREAKING_TAGS = ['p', 'br', 'div', 'hr', 'section', 'blockquote', 'pre', 'dt', 'dd', 'table', 'tr', 'td', 'th'];

function lookOf(tagname: string): Paragraph['look'] {
  if (/^h[1-6]$/.test(tagname)) return 'heading';
  if (tagname === 'li') return 'listItem';
  return tagname === 'figcaption' || tagname === 'caption' ? 'caption' : undefined;
}

const breaksParagraph = (tagname: string) => BREAKING_TAGS.includes(tagname) || !!lookOf(tagname);

/** Characters that some editors wrap in elements of their own. */
const LONE_CHARACTERS = ['&', '’', '“', '”', '·'];

/**
 * Labels of buttons that were copied into some articles together with the text. Only the first of each goes, as the
 * article may contain the same word.
 */
const PAGE_CONTROLS = [
  ['Previous', 'span'],
  ['Next', 'span'],
  ['1/1', 'strong'],
  ['小', 'span'],
  ['中', 'span'],
  ['大', 'span'],
  ['繁', 'a'],
] as const;

const isWords = (piece: Piece | undefined): piece is Words => piece?.type === TEXT;

function readPieces(html: string) {
  const pieces: Piece[] = [];
  const open: OpenTag[] = [{ isSilent: false }];
  const around = () => open.at(-1)!;
  /** For each open table the rows with their cells; `start` is the index of a cell's first piece. */
  const tables: { start: number; text: string }[][][] = [];
  let tagname = '';
  let text = '';
  let beginsBlock = true;

  function endText() {
    // Line breaks of the source separate Latin words, but not Chinese characters.
    const line = text.replace(/([!-~])[\r\n]\s*(?=[!-~])/g, '$1 ').replace(/[\r\n]+[ \t]*/g, '');
    text = '';
    const { isSilent, look, item, href } = around();
    if (!line || isSilent) return;
    const mark = item?.hasText ? { look: 'itemText' as const } : { look, number: item?.number };
    pieces.push({ type: TEXT, text: line, tagname, beginsBlock, href, ...mark });
    if (item && line.trim()) item.hasText = true;
    beginsBlock = false;
  }

  function endTable() {
    const rows = (tables.pop() ?? []).filter((row) => row.length);
    // Tables that only arrange pictures, other tables or a single column of text are not shown as tables.
    if (rows.every((row) => row.length === 1)) return;
    const cells = rows.flat();
    const lastNonText = pieces.findLastIndex((piece) => !isWords(piece));
    if (lastNonText >= cells[0]!.start) return;
    // The last cell goes first, so that each one takes all pieces from its start on.
    for (const cell of cells.reverse()) {
      const blocks = toBlocks(pieces.splice(cell.start));
      cell.text = blocks.map((block) => (block.type === TEXT ? block.text : '')).join('\n');
    }
    pieces.push({ type: TABLE, rows: rows.map((row) => row.map((cell) => cell.text)) });
  }

  function openTag(name: string, { href = '', start }: Record<string, string>) {
    const outer = around();
    const isItem = name === 'li';
    open.push({
      isSilent: outer.isSilent || SILENT_TAGS.includes(name),
      look: outer.look ?? lookOf(name),
      item: isItem ? { number: outer.next } : outer.item,
      href: outer.href ?? (name === 'a' && /^https?:\/\//i.test(href) ? href : undefined),
      next: name === 'ol' ? Number(start) || 1 : undefined,
    });
    if (isItem && outer.next) outer.next += 1;
  }

  const handler: Partial<Handler> = {
    ontext: (part) => {
      text += part;
    },
    onopentag: (name, attributes) => {
      const { src } = attributes;
      // The text before a tag still belongs to the tags around it.
      endText();
      tagname = name;
      openTag(name, attributes);
      if (breaksParagraph(name)) beginsBlock = true;
      if (name === 'img' && src && !src.endsWith('.gif') && !around().isSilent) pieces.push({ type: IMAGE, text: src });
      // The first row is for cells without `<tr>`.
      if (name === 'table') tables.push([[]]);
      if (name === 'tr') tables.at(-1)?.push([]);
      if (name === 'td' || name === 'th') tables.at(-1)?.at(-1)?.push({ start: pieces.length, text: '' });
    },
    onclosetag: (name) => {
      endText();
      // If the text breaks off inside a tag, the parser also closes that tag, which it has never opened.
      if (open.length > 1) open.pop();
      if (name === 'table') endTable();
      if (breaksParagraph(name)) beginsBlock = true;
    },
    onend: endText,
  };
  // Some editors write `<video … />`; without a closing tag the rest of the article would count as part of the video.
  new Parser(handler, { recognizeSelfClosing: true }).end(html);
  return pieces;
}

const isVisible = (piece: Words) => piece.text.trim() !== '';

function paragraphOf(words: Words[]): Paragraph {
  const text = words.map((piece) => piece.text).join('');
  const { look, number } = words[0] ?? {};
  const shown = words.slice(words.findIndex(isVisible));
  const runs = shown.map(({ text: run, href }, index) => ({
    text: index ? run : run.trimStart(),
    ...(href && { href }),
  }));
  return {
    type: TEXT,
    text: text.trim(),
    ...(look && { look }),
    ...(number && { number }),
    ...(runs.some(({ href }) => href) && { runs }),
  };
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
    .filter((group) => !Array.isArray(group) || group.some(isVisible))
    .map((group) => (Array.isArray(group) ? paragraphOf(group) : group));
}

/** Converts an article's HTML into a flat list of paragraphs, pictures and tables. No script in it is ever run. */
export function formatHtml(html: string): ArticleBlock[] {
  const pieces = readPieces(html);
  const isText = (text: string, tagname: string) => (piece: Piece) =>
    isWords(piece) && piece.text === text && piece.tagname === tagname;

  const firstSeparator = pieces.find(isText('·', 'span'));
  const isLone = (piece: Piece) => piece === firstSeparator || LONE_CHARACTERS.some((sign) => isText(sign, 'p')(piece));
  for (let at = 0; at < pieces.length; at += 1) {
    if (!isLone(pieces[at]!)) continue;
    // A lone character continues the paragraph, and so does the piece after it, which is not checked itself.
    for (const piece of pieces.slice(at, at + 2)) if (isWords(piece)) piece.beginsBlock = false;
    at += 1;
  }

  for (const [text, tagname] of PAGE_CONTROLS) {
    const control = pieces.find(isText(text, tagname));
    // Only the text is removed, as the piece may begin a paragraph.
    if (isWords(control)) control.text = '';
  }
  return toBlocks(pieces);
}
