import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { CircleIcon } from '@/components/CircleIcon';

type Props = { style?: StyleProp<ViewStyle>; testID?: string };

/** A pencil in a circle; the caller's style gives the circle its size and colour. */
export const Edit = ({ style, testID }: Props) => (
  <CircleIcon style={style}>
    <Svg width={14} height={14} viewBox="0 0 14 14" fill="none" testID={testID}>
      <Path
        d="M8.3 2.6l3.1 3.1-7 7L.9 13.4a.3.3 0 0 1-.3-.3l.7-3.5zM9.2 1.7l.9-.9a1.2 1.2 0 0 1 1.7 0l1.4 1.4a1.2 1.2 0 0 1 0 1.7l-.9.9z"
        fill="white"
      />
    </Svg>
  </CircleIcon>
);
