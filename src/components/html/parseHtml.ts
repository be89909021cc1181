/*
 * Reads an HTML string in one pass over its tokens and builds a flat list of blocks, without a
 * tree. Text becomes spans that carry the marks of the tags open at that moment, and a tag that
 * isn't inline closes the block gathered so far. The inner functions share the open tags, the
 * lists, the spans and the waiting marker, so they must run in document order.
 */
import { decodeEntities } from './entities';

type Marks = {
  isBold?: boolean;
  isItalic?: boolean;
  isUnderlined?: boolean;
  isStruck?: boolean;
  isHeading?: boolean;
  link?: string;
};
export type Span = Marks & { text: string };

/** What stands below each other: paragraphs, entries of lists, rows of tables, pictures, rules. */
export type Block =
  | { kind: 'text'; spans: Span[]; indent: number; marker?: string }
  | { kind: 'picture'; uri: string; description: string }
  | { kind: 'rule' };

type List = { isOrdered: boolean; count: number };

/** Comments, code with all that is in it, tags with their attributes, and the text between. */
const TOKENS =
  /<!--[^]*?(?:-->|$)|<(script|style|title|template)\b[^]*?(?:<\/\1\s*>|$)|<(\/?)([a-z][\w-]*)((?:"[^"]*"|'[^']*'|[^>"'])*)>|[^<]+|</gi;

const MARKS: Record<string, Marks> = {
  b: { isBold: true },
  strong: { isBold: true },
  th: { isBold: true },
  i: { isItalic: true },
  em: { isItalic: true },
  u: { isUnderlined: true },
  ins: { isUnderlined: true },
  s: { isStruck: true },
  del: { isStruck: true },
  strike: { isStruck: true },
  h1: { isHeading: true },
  h2: { isHeading: true },
  h3: { isBold: true },
  h4: { isBold: true },
  h5: { isBold: true },
  h6: { isBold: true },
};

/**
 * Tags missing here, unknown ones included, break the block. Table cells are listed so that a row
 * stays one block.
 */
const INLINE =
  /^(a|abbr|b|big|cite|code|del|em|font|i|ins|label|mark|q|s|small|span|strike|strong|sub|sup|t[dh]|u|wbr)$/;

/**
 * The name must follow white space or the start, so "data-src" isn't taken for "src". Entities are
 * decoded here, so callers check an address in the form in which it is used.
 */
function attribute(attributes: string, name: string) {
  const found = new RegExp(
    `(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"']+))`,
    'i',
  ).exec(attributes);
  return decodeEntities(found?.[1] ?? found?.[2] ?? found?.[3] ?? '').trim();
}

/** Only what leads to a page, a mail or a call; a link may come without its "https://". */
function toLink(address: string) {
  if (/^(https?|mailto|tel):/i.test(address)) return address;
  return /^[\w-]+(\.[\w-]+)+([/?#]|$)/.test(address) ? `https://${address}` : undefined;
}

/** Reads an HTML text as far as it is text. What it can't show, it shows without its looks. */
export function parseHtml(html: string): Block[] {
  const blocks: Block[] = [];
  const open: { tag: string; marks: Marks }[] = [];
  const lists: List[] = [];
  let spans: Span[] = [];
  let marker: string | undefined;

  const write = (text: string) => {
    // An empty block acts as if a line break came before, so its leading space is dropped, as is
    // one after a span that ends in white space.
    const before = spans.at(-1)?.text ?? '\n';
    const added = /\s$/.test(before) ? text.replace(/^ /, '') : text;
    if (added) spans.push(Object.assign({ text: added }, ...open.map(({ marks }) => marks)));
  };

  const endBlock = () => {
    // Blank spans at the end are cut off. If nothing else is there, no block is made and the
    // marker waits, so a paragraph inside a list entry still gets its number.
    const last = spans.findLastIndex(({ text }) => text.trim());
    if (last >= 0) {
      const kept = spans.slice(0, last + 1);
      kept[last] = { ...kept[last], text: kept[last].text.trimEnd() };
      blocks.push({ kind: 'text', spans: kept, indent: lists.length, marker });
      marker = undefined;
    }
    spans = [];
  };

  const begin = (tag: string, attributes: string) => {
    if (tag === 'br') return void spans.push({ text: '\n' });
    // This comes before the list and the marker change, so text above a nested list keeps its own
    // indent and number.
    if (!INLINE.test(tag)) endBlock();
    if (tag === 'hr') blocks.push({ kind: 'rule' });
    if (tag === 'img') {
      const uri = attribute(attributes, 'src');
      const isPicture = /^(https?:|data:image\/)/i.test(uri);
      if (isPicture)
        blocks.push({ kind: 'picture', uri, description: attribute(attributes, 'alt') });
    }
    if (tag === 'ul' || tag === 'ol') lists.push({ isOrdered: tag === 'ol', count: 0 });
    const list = lists.at(-1);
    // Each list counts for itself, so the outer numbering goes on after a nested list has closed.
    if (tag === 'li' && list) marker = list.isOrdered ? `${(list.count += 1)}.` : '•';
    if (/^t[dh]$/.test(tag) && spans.length > 0) write('   ');
    const link = tag === 'a' ? toLink(attribute(attributes, 'href')) : undefined;
    const marks = link ? { link } : MARKS[tag];
    if (marks) open.push({ tag, marks });
  };

  const end = (tag: string) => {
    // The block must end before the list is popped, or its last entry would lose a level of
    // indent.
    if (!INLINE.test(tag)) endBlock();
    if (tag === 'ul' || tag === 'ol') lists.pop();
    // Only the innermost open tag of that name goes, so crossed tags keep their other marks and a
    // stray end tag removes none.
    const index = open.findLastIndex((one) => one.tag === tag);
    if (index >= 0) open.splice(index, 1);
  };

  for (const [token, code, slash, tag, attributes] of html.matchAll(TOKENS)) {
    if (code || token.startsWith('<!--')) continue;
    if (!tag) write(decodeEntities(token.replace(/[ \t\r\n\f]+/g, ' ')));
    else if (slash) end(tag.toLowerCase());
    else begin(tag.toLowerCase(), attributes);
  }
  // Text after the last tag has nothing else to close it.
  endBlock();
  return blocks;
}
