/*
 * Turns an HTML string into native views. The parser gives a flat list of blocks; each becomes a
 * rule, a picture or a row of text, and the spans of a row become nested texts or links. Parsing
 * happens during render, so the memo spares it as long as html and size stay the same.
 */
import { memo, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '../Text';
import { TextLink } from '../TextLink';
import { COLOR_GREY_600, COLOR_PRIMARY } from '../theme/tokens';
import { parseHtml, type Block, type Span } from './parseHtml';

type Props = { html: string; size?: TextProps['size'] };

/** An HTML text from the server, drawn with the app's own texts: never as markup of the page. */
export const HtmlText = memo(({ html, size = 'body' }: Props) => (
  <View style={styles.blocks}>
    {parseHtml(html).map((block, index) => (
      <BlockView key={index} block={block} size={size} />
    ))}
  </View>
));
// The memo wraps an arrow function that has no name of its own, so the name is set by hand.
HtmlText.displayName = 'HtmlText';

function BlockView({ block, size }: { block: Block; size: TextProps['size'] }) {
  if (block.kind === 'rule') return <View style={styles.rule} />;
  if (block.kind === 'picture') return <Picture {...block} />;
  // The margin starts at the second list level: indent 1 gives 0 and indent 2 gives 16. Text
  // outside lists has indent 0, which the maximum keeps from becoming -16.
  return (
    <View style={[styles.row, { marginLeft: Math.max(0, block.indent - 1) * 16 }]}>
      {block.marker ? <Text size={size}>{block.marker}</Text> : null}
      <Text size={size} style={styles.text}>
        {block.spans.map((span, index) => (
          <SpanView key={index} span={span} />
        ))}
      </Text>
    </View>
  );
}

function SpanView({ span }: { span: Span }) {
  const { text, link } = span;
  // Unset marks leave false or undefined, which a style array skips. Where two entries set the
  // same property, the later one wins, as with the underline and the line-through.
  const style = [
    span.isBold && styles.bold,
    span.isItalic && styles.italic,
    span.isUnderlined && styles.underlined,
    span.isStruck && styles.struck,
    span.isHeading && styles.heading,
    link && styles.link,
  ];
  return link ? (
    <TextLink address={link} style={style}>
      {text}
    </TextLink>
  ) : (
    <Text style={style}>{text}</Text>
  );
}

/** Takes its place once its size is known. */
function Picture({ uri, description }: { uri: string; description: string }) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  // The answer may come after unmounting or after uri has changed; isThere makes such a late one
  // do nothing. If the first lookup fails, the size stays unset and no picture is drawn.
  useEffect(() => {
    let isThere = true;
    Image.getSize(
      uri,
      (width, height) => isThere && setSize({ width, height }),
      () => {},
    );
    return () => {
      isThere = false;
    };
  }, [uri]);

  if (!size) return null;
  // The natural size gives the ratio and the upper limit: a picture of 300 by 150 gets ratio 2,
  // shrinks with a narrow row and doesn't grow beyond 300.
  return (
    <Image
      source={{ uri }}
      accessible={Boolean(description)}
      accessibilityLabel={description}
      style={[styles.picture, { maxWidth: size.width, aspectRatio: size.width / size.height }]}
    />
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
  rule: { height: 1, backgroundColor: COLOR_GREY_600 },
  picture: { width: '100%' },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  heading: { fontWeight: 'bold', fontSize: 18, lineHeight: 24 },
  link: { color: COLOR_PRIMARY, textDecorationLine: 'underline' },
});
