import type { WebAnswer } from './service';

/** Text that is already HTML and must not be escaped. */
class Markup {
  constructor(readonly text: string) {}
}

type Piece = Markup | string | number | undefined | false | Piece[];

const ESCAPES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

function write(piece: Piece): string {
  if (Array.isArray(piece)) return piece.map(write).join('');
  if (piece instanceof Markup) return piece.text;
  return piece === undefined || piece === false ? '' : String(piece).replace(/[&<>"]/g, (sign) => ESCAPES[sign]!);
}

/** A template tag for HTML that escapes all inserted values. */
export const html = (texts: TemplateStringsArray, ...pieces: Piece[]) =>
  new Markup(texts.map((text, index) => text + write(pieces[index])).join(''));

/** Marks trusted text, such as our own scripts and styles, as HTML. */
export const raw = (text: string) => new Markup(text);

const STYLE = raw(`
  * { box-sizing: border-box; margin: 0; scrollbar-width: none }
  ::-webkit-scrollbar { display: none }
  body { font: 16px/1.7 -apple-system, "Noto Sans CJK TC", "PingFang TC", sans-serif; color: #222; background: #f6f6f8; min-height: 100vh }
  main { max-width: 560px; margin: 0 auto; padding: 24px 20px 48px }
  h1 { font-size: 22px; line-height: 1.4; margin-bottom: 12px }
  h2 { font-size: 17px; margin: 24px 0 8px }
  p { margin-bottom: 12px }
  img { max-width: 100%; border-radius: 12px; display: block }
  a { color: inherit }
  button { font: inherit; width: 100%; min-height: 48px; margin-top: 12px; padding: 8px 16px; border: 0; border-radius: 12px; background: #fff; color: #222; cursor: pointer }
  button.first { background: var(--brand); color: #fff; font-weight: 600 }
  .card { background: #fff; border-radius: 16px; padding: 20px; margin-bottom: 16px }
  .note { color: #888; font-size: 14px }
`);

/** A complete HTML page; `color` is the colour of its first button. */
export function htmlPage(title: string, body: Piece, color = '#f85959'): WebAnswer {
  const page = html`<!doctype html>
    <html lang="zh-Hant">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title}</title>
      <style>
        :root { --brand: ${color} } ${STYLE}
      </style>
      <main>${body}</main>
    </html>`;
  return { type: 'text/html; charset=utf-8', content: page.text };
}
