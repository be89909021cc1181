import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FormPage } from './FormPage';

type Props = {
  /** Stays above what scrolls. */
  header?: ReactNode;
  content?: ReactNode;
  footer?: ReactNode;
};

/** A form or a step of one, with its buttons in a strip at the foot. */
export const GuestContentContainer = ({ header, content, footer }: Props) => (
  <FormPage
    header={header}
    // The strip is there without buttons, too.
    footer={<>{footer}</>}
    contentStyle={styles.content}
  >
    {content}
  </FormPage>
);

const styles = StyleSheet.create({
  content: { paddingVertical: 15 },
});
