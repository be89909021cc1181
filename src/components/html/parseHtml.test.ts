/*
 * Checks the parser by flattening its blocks into short strings. Each string shows the indent as a
 * run of ">", then the marker, then the spans with their marks. The table covers white space,
 * nesting, lists, tables, entities and skipped code; a second test covers addresses.
 */
import { parseHtml } from './parseHtml';

/** One line for each block: "2. text", with marks in brackets and links behind their texts. */
const read = (html: string) =>
  parseHtml(html).map((block) => {
    // Pictures and rules are reduced to their kind, so a picture's address isn't compared.
    if (block.kind !== 'text') return block.kind;
    const text = block.spans.map(({ text, link, ...marks }) => {
      // The names keep the order in which the parser merged them, outer tag first: an em inside a
      // strong reads "isBold,isItalic".
      const names = Object.keys(marks).join();
      return `${names && `[${names}]`}${text}${link ? `<${link}>` : ''}`;
    });
    return `${'>'.repeat(block.indent)}${block.marker ?? ''}${text.join('')}`;
  });

test.each([
  ['<p>One  \n two</p>three', ['One two', 'three']],
  ['<p>a <strong>b <em>c</em></strong> d</p>', ['a [isBold]b [isBold,isItalic]c d']],
  ['<ol><li>One<ul><li>Sub</li></ul></li><li><p>Two</p></li></ol>', ['>1.One', '>>•Sub', '>2.Two']],
  ['<h1>Hi</h1><br><p><br></p>x<br/>y<hr>', ['[isHeading]Hi', 'x\ny', 'rule']],
  ['<table><tr><td>a</td><td>b</td></tr><tr><td>c</td></tr></table>', ['a   b', 'c']],
  ['Tom &amp; J&eacute;r&#244;me &lt;b&gt; &unknown; a < b', ['Tom & Jérôme <b> &unknown; a < b']],
  ['<style>p{}</style><!-- <p>no</p> --><script>alert("<p>")</script>yes', ['yes']],
])('%s', (html, blocks) => expect(read(html)).toEqual(blocks));

test('a link leads to a page, a mail or a call, and nowhere else', () => {
  const link = (href: string) => read(`<a target="_blank" href="${href}">x</a>`)[0];
  expect(link('https://example.com/?a=1&amp;b=2')).toBe('x<https://example.com/?a=1&b=2>');
  expect(link('www.example.com/x')).toBe('x<https://www.example.com/x>');
  expect(link('javascript:alert(1)')).toBe('x');
  // Two images go in and one block comes out, as the first source is refused.
  expect(
    read('<img src="javascript:alert(1)"><img alt="A" src="https://a.example/a.png">'),
  ).toEqual(['picture']);
});
