import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Modal } from '@/components/Modal';

type Props = { children: ReactNode; title: string; testID?: string };

/**
 * A screen that is a dialog over the one before it. It steps aside while another screen, such as an
 * incoming call, lies above it.
 */
export function DialogScreen({ children, title, testID }: Props) {
  const navigation = useNavigation();
  return (
    <Modal
      isVisible={useIsFocused()}
      onBackButtonPress={navigation.goBack}
      swipeDirection={null}
      accessibilityLabel={title}
      testID={testID}
    >
      {children}
    </Modal>
  );
}
