import type { StyleProp, TextStyle } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { openAddress } from '@/core/links/openAddress';
import { Text } from './Text';

type Props = {
  /** Of a page, a mail or a call. */
  address: string;
  children: string;
  style?: StyleProp<TextStyle>;
};

/** Words in a running text that lead somewhere. */
export function TextLink({ address, children, style }: Props) {
  const open = async () => {
    if (await openAddress(address, { schemes: ['http', 'https', 'mailto', 'tel'] })) return;
    const name = address.replace(/^(mailto|tel):/i, '');
    showMessage({ type: 'warning', message: `Nothing on this device opens ${name}` });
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
      style={style}
    >
      {children}
    </Text>
  );
}
