import { Parser } from 'htmlparser2';

const TEXT = 1;
const IMAGE = 2;

interface ArticleBlock {
  type: typeof TEXT | typeof IMAGE;
  /** A paragraph, or the address of an image. */
  text: string;
}

interface Piece extends ArticleBlock {
  tagname: string;
}

const silentTags = ['script', 'source'];
const blockTags = ['p', 'img', 'figcaption', 'br', 'a', 'div'];

/** Characters that some editors set apart from the text around them. */
const loneCharacters = ['&', '’', '“', '”', '·'];

/** What the source page's own controls leave behind in an article. */
const furniture = [
  ['Previous', 'span'],
  ['Next', 'span'],
  ['1/1', 'strong'],
  ['小', 'span'],
  ['中', 'span'],
  ['大', 'span'],
  ['繁', 'a'],
];

const emptyParagraph: Piece = { type: TEXT, text: '', tagname: 'p' };

function readPieces(html: string) {
  const pieces: Piece[] = [];
  let tagname = '';
  let text = '';

  function endText() {
    const line = text.replaceAll('\n', '');
    if (line && !silentTags.includes(tagname)) pieces.push({ type: TEXT, text: line, tagname });
    text = '';
  }

  const parser = new Parser({
    ontext: (part) => {
      text += part;
    },
    onopentag: (name, { src }) => {
      endText();
      tagname = name;
      if (name === 'img' && src && !src.endsWith('.gif')) pieces.push({ type: IMAGE, text: src, tagname });
    },
    onclosetag: endText,
    onend: endText,
  });
  parser.end(html);
  return pieces;
}

/** Makes one piece of a text and its neighbours; pictures stay as they are. */
function joinWithNeighbours(pieces: Piece[], index: number, tagname: string) {
  const start = pieces[index - 1]?.type === TEXT ? index - 1 : index;
  const end = pieces[index + 1]?.type === TEXT ? index + 2 : index + 1;
  const text = joinTexts(pieces.slice(start, end));
  pieces.splice(start, end - start, { type: TEXT, text, tagname });
}

const joinTexts = (pieces: Piece[]) => pieces.map((piece) => piece.text).join('');

/** The HTML body of an article as a flat list of paragraphs and images. */
export function formatHtml(html: string): ArticleBlock[] {
  const pieces = [emptyParagraph, ...readPieces(html)];
  const isPiece = (text: string, tagname: string) => (piece: Piece) => piece.text === text && piece.tagname === tagname;

  for (const character of loneCharacters) {
    const isLone = isPiece(character, 'p');
    for (let left = pieces.filter(isLone).length; left > 0; left--) {
      const index = pieces.findIndex(isLone);
      // Two of them side by side are joined at once.
      if (index >= 0) joinWithNeighbours(pieces, index, 'p');
    }
  }
  const separator = pieces.findIndex(isPiece('·', 'span'));
  if (separator >= 0) joinWithNeighbours(pieces, separator, 'time');

  for (const [text = '', tagname = ''] of furniture) {
    const index = pieces.findIndex(isPiece(text, tagname));
    if (index >= 0) pieces.splice(index, 1);
  }

  const blocks: ArticleBlock[] = [];
  for (const { type, text, tagname } of pieces.flatMap((each) =>
    each.tagname === 'img' ? [each, emptyParagraph] : each,
  )) {
    const open = blocks.at(-1);
    if (!open || blockTags.includes(tagname)) blocks.push({ type, text });
    else open.text += text;
  }
  return blocks.filter(({ text }) => text).map(({ type, text }) => ({ type, text: text.trim() }));
}
