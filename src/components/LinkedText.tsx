import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { openAddress } from '@/core/utils/openAddress';
import { Text, type TextProps } from './Text';

const EMAIL = /[\w.+-]+@[\w-]+(?:\.[\w-]+)+/;
/** With its country, or the ten digits of a number at home. */
const PHONE =
  /\+\d{1,3}(?:[ .–-]?\(?\d{2,4}\)?){2,3}\b|(?:\b1[ .–-])?(?:\(\d{3}\) ?|\b1?\d{3}[ .–-]?)\d{3}[ .–-]?\d{4}\b/;
const CONTACTS = new RegExp(`(${EMAIL.source}|${PHONE.source})`);

type Props = Omit<TextProps, 'children'> & { children: string; linkStyle?: StyleProp<TextStyle> };

/** A text from the server. Its e-mail addresses and phone numbers can be pressed. */
export const LinkedText = ({ children, linkStyle, ...rest }: Props) => (
  <Text {...rest}>
    {children.split(CONTACTS).map((part, index) =>
      // What the expression has caught stands between the other parts.
      index % 2 === 0 ? part : <Contact key={index} text={part} style={linkStyle} />,
    )}
  </Text>
);

function Contact({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  const address = `${text.includes('@') ? 'mailto' : 'tel'}:${text}`;

  const open = async () => {
    if (await openAddress(address, { schemes: ['mailto', 'tel'] })) return;
    showMessage({ type: 'warning', message: `Nothing on this device opens ${text}` });
  };
  return (
    <Text
      accessibilityRole="link"
      // A browser's keys lead only to links with an address.
      {...{ href: address }}
      onPress={(event) => {
        event.preventDefault();
        void open();
      }}
      style={[styles.link, style]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ link: { color: '#1248CC' } });
