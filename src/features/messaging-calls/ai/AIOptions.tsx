import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_300 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { nonToneGuidelines, toneGuidelines, type WritingOption } from '../data/writingOptions';
import { AIOptionItem } from './AIOptionItem';

type Props = { onPress: (option: WritingOption) => void; isDisabled: boolean };

const Options = ({ options, ...rest }: Props & { options: WritingOption[] }) =>
  options.map((option) => <AIOptionItem key={option.guidelineShort} aiOption={option} {...rest} />);

const Heading = ({ children }: { children: string }) => (
  <Text size="heading" accessibilityRole="header" style={styles.heading}>
    {children}
  </Text>
);

const Toggle = ({ children, onPress }: { children: ReactNode; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.toggle}>
    {children}
  </Touchable>
);

/** Before the first suggestion. */
export function StartPanel(props: Props) {
  const [showsAll, setShowsAll] = useState(false);
  if (!showsAll) {
    return (
      <View>
        <Heading>What do you want to do?</Heading>
        <Options {...props} options={nonToneGuidelines} />
        <Toggle onPress={() => setShowsAll(true)}>
          <Text style={styles.label}>View More</Text>
          <ArrowRightIcon size={16} color={COLOR_BLACK_800} />
        </Toggle>
      </View>
    );
  }
  return (
    <View>
      <Toggle onPress={() => setShowsAll(false)}>
        <ArrowLeftIcon size={16} color={COLOR_BLACK_800} />
        <Text style={styles.label}>Back</Text>
      </Toggle>
      <Heading>Rewrite</Heading>
      <Options {...props} options={nonToneGuidelines} />
      <Heading>Adjust Tone</Heading>
      <Options {...props} options={toneGuidelines} />
    </View>
  );
}

const ALL = [...toneGuidelines, ...nonToneGuidelines];
const FOLDED = 3;

/** Under the suggestions. */
export function MoreOptions(props: Props) {
  const [showsAll, setShowsAll] = useState(false);
  return (
    <View style={styles.box}>
      <Options {...props} options={showsAll ? ALL : ALL.slice(0, FOLDED)} />
      <Toggle onPress={() => setShowsAll(!showsAll)}>
        <Text style={styles.label}>{showsAll ? 'Hide' : 'View more'}</Text>
      </Toggle>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { fontWeight: '600', marginVertical: 8 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 44,
  },
  label: { fontWeight: '600' },
  box: {
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: COLOR_GREY_300,
  },
});
