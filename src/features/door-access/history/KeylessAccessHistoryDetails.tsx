import { DoorOpenIcon } from 'phosphor-react-native/src/icons/DoorOpen';
import { LockKeyOpenIcon } from 'phosphor-react-native/src/icons/LockKeyOpen';
import { SignInIcon } from 'phosphor-react-native/src/icons/SignIn';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { PictureView } from '@/components/viewers/PictureView';
import { useZone } from '@/core/building/state';
import { leave, type ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { getDeviceNameById } from '../deviceName';
import { IconLine } from '../IconLine';
import type { IntercomRelease } from '../records';
import { selectKeylessAccessButterflymxDoors } from '../state/keylessAccess';
import { renderActionLabel } from './labels';
import { releaseTime } from './releaseTime';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    KeylessAccessHistoryDetails: { historyItem: IntercomRelease };
  }
}

/** How a door was opened, with the picture that its camera took. */
export function KeylessAccessHistoryDetails({
  navigation,
  route,
}: ScreenProps<'KeylessAccessHistoryDetails'>) {
  const { historyItem } = route.params;
  const { release_method, door_release_type = '', thumb_url } = historyItem.attributes;
  const doors = useAppSelector(selectKeylessAccessButterflymxDoors);
  const zone = useZone();
  const [height, setHeight] = useState(0);

  return (
    <View style={styles.page}>
      <View
        style={styles.page}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        <ScrollView style={styles.page}>
          <View style={styles.facts}>
            <Text size="title" accessibilityRole="header" style={styles.title}>
              {getDeviceNameById(doors, historyItem.relationships?.device?.data?.id)}
            </Text>
            <IconLine
              Icon={LockKeyOpenIcon}
              text={`Open method: ${renderActionLabel(release_method)}`}
            />
            <IconLine Icon={DoorOpenIcon} text={`Door's release type: ${door_release_type}`} />
            <IconLine Icon={SignInIcon} text={`Logged at: ${releaseTime(historyItem, zone)}`} />
          </View>
          {thumb_url ? (
            <View style={{ height: height / 2 }}>
              <PictureView uri={thumb_url} accessibilityLabel="Picture of the visit" />
            </View>
          ) : null}
        </ScrollView>
      </View>
      <ScrollViewFooter>
        <Button size="large" onPress={() => leave(navigation)}>
          Go Back
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  facts: { gap: SPACE.medium, padding: SPACE.large },
  title: { fontWeight: '600' },
});
