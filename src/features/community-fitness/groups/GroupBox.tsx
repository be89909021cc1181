import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { UsersIcon } from 'phosphor-react-native/src/icons/Users';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_800,
  COLOR_GREY_600,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { GroupRecord } from '../records';
import { GroupPicture } from './GroupPicture';
import { useGroupWord } from './useGroups';

type Props = { group: GroupRecord; onPress: () => void };

/** One of the building's groups, as a tile of the list. */
export function GroupBox({ group, onPress }: Props) {
  const word = useGroupWord();
  return (
    <Touchable onPress={onPress} style={styles.box}>
      <GroupPicture image={group.image} style={styles.picture}>
        <Text size="large" numberOfLines={3} style={styles.name}>
          {group.name}
        </Text>
        <View>
          {group.joined && (
            <View style={styles.line}>
              <CheckCircleIcon size={16} weight="fill" color={COLOR_BASE_WHITE} />
              <Text style={styles.text}>My {word}</Text>
            </View>
          )}
          <View style={styles.line}>
            <UsersIcon size={16} color={COLOR_BASE_WHITE} />
            <Text style={styles.text}>{group.members?.count ?? 0} Neighbors</Text>
          </View>
        </View>
      </GroupPicture>
    </Touchable>
  );
}

/** The last tile: an e-mail with an idea for a new group. */
export const SuggestBox = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={[styles.box, styles.suggestion]}>
    <Text size="large" style={styles.suggestionText}>
      Suggest One
    </Text>
    <PlusIcon size={48} color={COLOR_BLACK_800} />
  </Touchable>
);

const styles = StyleSheet.create({
  box: { flex: 1, aspectRatio: 1, borderRadius: RADIUS.medium, overflow: 'hidden' },
  picture: { flex: 1, justifyContent: 'space-between', padding: 12 },
  name: { color: COLOR_BASE_WHITE, fontWeight: 'bold', textTransform: 'capitalize' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 22 },
  text: { color: COLOR_BASE_WHITE },
  suggestion: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    backgroundColor: COLOR_BASE_WHITE,
  },
  suggestionText: { fontWeight: '600' },
});
