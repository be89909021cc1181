import { DoorOpenIcon } from 'phosphor-react-native/src/icons/DoorOpen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { leave, type ScreenProps } from '@/core/navigation';
import { IconLine } from '../IconLine';
import type { IntercomKeychain } from '../records';
import { timesOf } from './keychainTimes';
import { ShareKeyWindow } from './ShareKeyWindow';
import { useDoorNames } from './useDoorNames';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    KeylessAccessKeychainDetails: { keychain: IntercomKeychain };
  }
}

/** One visitor key, to be sent to visitors. */
export function KeylessAccessKeychainDetails({
  navigation,
  route,
}: ScreenProps<'KeylessAccessKeychainDetails'>) {
  const { keychain } = route.params;
  const doors = useDoorNames(keychain);
  const zone = useZone();
  const [isSharing, setIsSharing] = useState(false);

  return (
    <View style={styles.page}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Text size="title" accessibilityRole="header" style={styles.title}>
          {keychain.attributes.name}
        </Text>
        {doors.map(({ id, name }) => (
          <IconLine key={id} Icon={DoorOpenIcon} text={name} />
        ))}
        {timesOf(keychain, zone).map((line, index) => (
          <IconLine key={index} {...line} />
        ))}
      </ScrollView>
      <ScrollViewFooter style={styles.footer}>
        <Button size="large" onPress={() => setIsSharing(true)}>
          Share Key Now
        </Button>
        <Button light size="large" onPress={() => leave(navigation)}>
          Go Back
        </Button>
      </ScrollViewFooter>
      <ShareKeyWindow
        isVisible={isSharing}
        keychain={keychain}
        onClose={() => setIsSharing(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: SPACE.medium, padding: SPACE.large },
  title: { fontWeight: '600' },
  footer: { gap: SPACE.small },
});
