import { createContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { startAnew, useDrafts } from '@/core/forms/drafts';
import { Button } from '../Button';
import { Text } from '../Text';
import { COLOR_ORANGE_100, RADIUS, SPACE } from '../theme/tokens';

/** A form tells its page which draft somebody has found in it again, or null. */
export const ShowFound = createContext<(draft: string | null) => void>(() => {});

/** For whoever finds again what they have left: it isn't what is saved, and can be given up. */
export function FoundDraft({ draft }: { draft: string }) {
  const found = useDrafts((all) => all[draft]);
  if (found?.value === undefined || found.triedAt !== undefined) return null;
  return (
    <View style={styles.notice}>
      <Text accessibilityRole="alert" style={styles.text}>
        {found.lostAt === undefined
          ? "You have begun this before. It isn't saved yet."
          : "You have sent this before. We don't know whether it has arrived."}
      </Text>
      <Button transparent size="medium" onPress={() => startAnew(draft)}>
        Start anew
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.small,
    marginBottom: SPACE.large,
    paddingHorizontal: SPACE.medium,
    backgroundColor: COLOR_ORANGE_100,
    borderRadius: RADIUS.medium,
  },
  text: { flex: 1 },
});
