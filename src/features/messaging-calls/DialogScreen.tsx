import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_BLACK_800, RADIUS } from '@/components/theme/tokens';

type Props = {
  children: ReactNode;
  title: string;
  /** Above the title. */
  picture?: ReactNode;
  /** Its action is running: for a while nothing closes it. */
  isBusy?: boolean;
  /** The content brings its own scrolling part. */
  hasScrollableContent?: boolean;
  testID?: string;
  titleTestID?: string;
};

/**
 * A screen that is a dialog over the one before it. It steps aside while another screen, such as an
 * incoming call, lies above it.
 */
export function DialogScreen({
  children,
  title,
  picture,
  isBusy,
  hasScrollableContent,
  testID,
  titleTestID = testID && `${testID}Title`,
}: Props) {
  const navigation = useNavigation();
  return (
    <Modal
      isVisible={useIsFocused()}
      onBackButtonPress={navigation.goBack}
      isBusy={isBusy}
      swipeDirection={null}
      hasScrollableContent={hasScrollableContent}
      accessibilityLabel={title}
      testID={testID && `${testID}Container`}
    >
      <View testID={testID} style={styles.content}>
        {picture}
        <Text accessibilityRole="header" testID={titleTestID} style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1 },
  title: { fontSize: 20, fontWeight: '600', textAlign: 'center', color: COLOR_BLACK_800 },
});

/** What these dialogs say, and their buttons. */
export const dialogStyles = StyleSheet.create({
  text: {
    marginTop: 12,
    marginBottom: 20,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: COLOR_BLACK_600,
  },
  button: { minHeight: 48, borderRadius: RADIUS.round },
  label: { fontSize: 16 },
  cancel: { fontSize: 16, color: COLOR_BLACK_600 },
});
