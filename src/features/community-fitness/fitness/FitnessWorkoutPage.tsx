import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { ScreencastIcon } from 'phosphor-react-native/src/icons/Screencast';
import { SpeedometerIcon } from 'phosphor-react-native/src/icons/Speedometer';
import { TargetIcon } from 'phosphor-react-native/src/icons/Target';
import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_300,
  RADIUS,
} from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import type { ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useRequest } from '@/core/requests/useRequest';
import { getFitnessVideo } from '../api/fitness';
import type { FitnessVideoRecord } from '../records';
import { minutesOf, thumbnailOf } from './ClassCard';
import { HorizontalLine } from './HorizontalLine';
import { Player } from './Player';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_FITNESS_WORKOUT: { id: FitnessVideoRecord['id'] };
  }
}

const FAILED = 'Error fetching workout';

/** A class: what it is about, what it takes, and its video. */
export function FitnessWorkoutPage({ route }: ScreenProps<'APP_FITNESS_WORKOUT'>) {
  const { id } = route.params;
  const {
    data: video,
    error,
    isLoading,
    reload,
  } = useRequest(() => getFitnessVideo(id), ['fitness/class', id]);
  const [isPlaying, setIsPlaying] = useState(false);
  const address = video?.files?.at(-1)?.link;
  const start = () => {
    setIsPlaying(true);
    // The address may have expired while the page lay open.
    void reload();
  };

  useFailureMessage(video && !address ? FAILED : '');

  if (!video && error) return <LoadFailure error={FAILED} onRetry={reload} />;
  if (!video && isLoading) return <Loading isSmall />;
  if (!video || !address) return <EmptyNote title="Workout not found" />;

  const picture = thumbnailOf(video);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.scrolling}>
        {picture && <UriImage uri={picture} style={styles.picture} />}
        <View style={styles.texts}>
          <View>
            <Text size="title" accessibilityRole="header" style={styles.name}>
              {video.name}
            </Text>
            <Text size="large" style={styles.faded}>
              with {video.instructor}
            </Text>
          </View>
          <HorizontalLine />
          <FitnessWorkoutStats
            data={[
              { icon: <ClockIcon size={16} />, label: `${minutesOf(video)} minutes` },
              { icon: <SpeedometerIcon size={16} />, label: video.difficulty },
              { icon: <TargetIcon size={16} />, label: video.focus },
            ]}
          />
          {video.equipment ? (
            <>
              <HorizontalLine />
              <FitnessTools data={video.equipment.split(', ')} />
            </>
          ) : null}
          <HorizontalLine />
          <Text style={styles.description}>{video.description}</Text>
        </View>
      </ScrollView>
      <ScrollViewFooter style={styles.foot}>
        <View style={styles.hint}>
          <Text size="caption">Start Workout and click</Text>
          <ScreencastIcon size={16} color={COLOR_BLACK_800} />
          <Text size="caption">to Share on TV</Text>
        </View>
        <Button style={styles.start} onPress={start}>
          Start Workout
        </Button>
      </ScrollViewFooter>
      <Player address={address} isVisible={isPlaying} onClose={() => setIsPlaying(false)} />
    </View>
  );
}

type Stat = { icon: ReactElement; label: string };

const FitnessWorkoutStats = ({ data }: { data: Stat[] }) => (
  <View style={styles.stats}>
    {data.map(({ icon, label }, index) => (
      <View key={index} style={styles.stat}>
        {icon}
        <Text>{label}</Text>
      </View>
    ))}
  </View>
);

const FitnessTools = ({ data }: { data: string[] }) => (
  <View style={styles.tools}>
    {data.map((tool, index) => (
      <Text key={index} style={styles.tool}>
        {tool}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  scrolling: { flexGrow: 1 },
  picture: { flexGrow: 1, width: '100%', minHeight: 200, backgroundColor: COLOR_GREY_300 },
  texts: { gap: 12, padding: 16 },
  name: { fontWeight: 'bold' },
  faded: { color: COLOR_BLACK_500 },
  stats: { gap: 8 },
  stat: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tools: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tool: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_GREY_300,
  },
  description: { lineHeight: 20 },
  foot: { gap: 8 },
  hint: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  start: { minHeight: 54 },
});
