import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { CircleIcon } from '@/components/CircleIcon';
import { RADIUS } from '../../theme/tokens';

type Props = { style?: StyleProp<ViewStyle>; testID?: string };

export const Monitor = ({ style, testID }: Props) => (
  <CircleIcon style={[styles.circle, style]}>
    <Svg width={16} height={12} viewBox="0 0 16 12" fill="none" testID={testID}>
      <Path
        d="M1.4 0h13.2A1.4 1.4 0 0 1 16 1.4v6.8a1.4 1.4 0 0 1-1.4 1.4H1.4A1.4 1.4 0 0 1 0 8.2V1.4A1.4 1.4 0 0 1 1.4 0zM1.5 1.5v6.6h13V1.5z"
        fill="white"
      />
      <Path d="M4.9 10.6h6.2a.7.7 0 0 1 0 1.4H4.9a.7.7 0 0 1 0-1.4z" fill="white" />
    </Svg>
  </CircleIcon>
);

const styles = StyleSheet.create({
  circle: { width: 30, height: 30, borderRadius: RADIUS.round, backgroundColor: '#89A7BD' },
});
