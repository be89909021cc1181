import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text, type TextProps } from './Text';
import { TextLink } from './TextLink';

const EMAIL = /[\w.+-]+@[\w-]+(?:\.[\w-]+)+/;
/** With its country, or the ten digits of a number at home. */
const PHONE =
  /\+\d{1,3}(?:[ .–-]?\(?\d{2,4}\)?){2,3}\b|(?:\b1[ .–-])?(?:\(\d{3}\) ?|\b1?\d{3}[ .–-]?)\d{3}[ .–-]?\d{4}\b/;
const CONTACTS = new RegExp(`(${EMAIL.source}|${PHONE.source})`);

const toAddress = (contact: string) => `${contact.includes('@') ? 'mailto' : 'tel'}:${contact}`;

type Props = Omit<TextProps, 'children'> & { children: string; linkStyle?: StyleProp<TextStyle> };

/** A text from the server. Its e-mail addresses and phone numbers can be pressed. */
export const LinkedText = ({ children, linkStyle, ...rest }: Props) => (
  <Text {...rest}>
    {children.split(CONTACTS).map((part, index) =>
      // What the expression has caught stands between the other parts.
      index % 2 === 0 ? (
        part
      ) : (
        <TextLink key={index} address={toAddress(part)} style={[styles.link, linkStyle]}>
          {part}
        </TextLink>
      ),
    )}
  </Text>
);

const styles = StyleSheet.create({ link: { color: '#1248CC' } });
