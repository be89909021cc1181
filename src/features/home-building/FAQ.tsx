import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { CaretUpIcon } from 'phosphor-react-native/src/icons/CaretUp';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LinkedText } from '@/components/LinkedText';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_100,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_100,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { config } from '@/core/config';

const QUESTIONS = [
  {
    title: 'How does Corvane Living work with my community?',
    content:
      'We work side by side with your building and its property management team. Together we plan events, bring new experiences into the building, and offer concierge services on demand, so that more of what you need is right where you live.',
  },
  {
    title: 'What on-demand services does Corvane Living offer?',
    content: `Open "On-Site Services" in the app menu for the full list of services at your community. All of them are carried out by our own professional, bonded staff. Questions?\n${config.SUPPORT_EMAIL}`,
  },
  {
    title: 'What is the best way to get in touch with Corvane Living?',
    content: `Call our customer service at ${config.SUPPORT_PHONE} and you reach your resident concierge. The fastest way is an e-mail to ${config.SUPPORT_EMAIL}: several of us watch that mailbox all day.`,
  },
];

/** What people ask about the service behind the app. */
export const FAQ = () => (
  <ScrollView style={styles.page}>
    {QUESTIONS.map((question) => (
      <FAQItem key={question.title} {...question} />
    ))}
  </ScrollView>
);

/** A question. Its answer folds out below it. */
function FAQItem({ title, content }: (typeof QUESTIONS)[number]) {
  const [isOpen, setIsOpen] = useState(false);
  const hasLargeText = useHasLargeText();
  const Caret = isOpen ? CaretUpIcon : CaretRightIcon;
  return (
    <View style={styles.item}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Text size="large" style={styles.title}>
          {title}
        </Text>
        <Caret size={20} color={COLOR_BLACK_800} style={styles.caret} />
      </Touchable>
      {isOpen && (
        <LinkedText style={[styles.answer, hasLargeText && styles.ragged]}>{content}</LinkedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_GREY_100 },
  item: {
    paddingVertical: 15,
    paddingHorizontal: 24,
    borderBottomWidth: 1,
    borderColor: COLOR_BLACK_100,
    backgroundColor: COLOR_BASE_WHITE,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
  title: { flexShrink: 1, maxWidth: 300 },
  caret: { flexShrink: 0 },
  answer: { marginTop: 15, lineHeight: 21, textAlign: 'justify', color: COLOR_BLACK_500 },
  // Few words in a line would stand far apart.
  ragged: { textAlign: 'left' },
});
