import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_PRIMARY,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { TeamType } from '../records';
import { sectionStyles } from './sectionStyles';
import type { ChatOption } from './useChatOptions';

type Props = {
  chatOptions: ChatOption[];
  onCreateOrJoinChat: (teamType: TeamType) => void;
  /** The chosen team's conversation is on its way. */
  isOpening: boolean;
};

/** The teams that a resident can write to. */
export function ChatHelpSection({ chatOptions, onCreateOrJoinChat, isOpening }: Props) {
  const [chosen, setChosen] = useState<TeamType>();
  const choose = (teamType: TeamType) => {
    setChosen(teamType);
    onCreateOrJoinChat(teamType);
  };
  return (
    <View>
      <View style={sectionStyles.head}>
        <Text size="title" accessibilityRole="header" style={sectionStyles.title}>
          How can we help ?
        </Text>
      </View>
      {chatOptions
        .filter(({ isAvailable }) => isAvailable)
        .map(({ isAvailable, ...option }) => (
          <HelpSectionOption
            key={option.teamType}
            {...option}
            onPress={choose}
            isDisabled={isOpening}
            isBusy={isOpening && chosen === option.teamType}
          />
        ))}
    </View>
  );
}

type OptionProps = Omit<ChatOption, 'isAvailable'> & {
  onPress: (teamType: TeamType) => void;
  isDisabled: boolean;
  isBusy: boolean;
};

const HelpSectionOption = ({
  teamType,
  IconComponent,
  text,
  onPress,
  isDisabled,
  isBusy,
}: OptionProps) => (
  <Touchable
    accessibilityState={{ busy: isBusy, disabled: isDisabled }}
    disabled={isDisabled}
    onPress={() => onPress(teamType)}
    style={sectionStyles.row}
  >
    <View style={styles.circle}>
      <IconComponent size={24} color={COLOR_BASE_WHITE} />
    </View>
    <Text size="large" style={styles.text}>
      {text}
    </Text>
    {isBusy && <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />}
  </Touchable>
);

const styles = StyleSheet.create({
  circle: {
    width: 44,
    height: 44,
    borderRadius: RADIUS.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_BLACK_800,
  },
  text: { flex: 1 },
});
