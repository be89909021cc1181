import { memo } from 'react';
import { Text } from '../Text';
import { COLOR_BLACK_100 } from '../theme/tokens';

type Props = { date?: { day: number }; isDisabled?: boolean; isSelectedDay?: boolean };

function colorOf({ isDisabled, isSelectedDay }: Props) {
  if (isDisabled) return COLOR_BLACK_100;
  return isSelectedDay ? '#FFFFFF' : 'black';
}

/** The number in a day's box. A month has many, so only a changed one is drawn again. */
export const MemoizedSimpleDayComponent = memo((props: Props) => (
  <Text style={{ color: colorOf(props) }}>{props.date?.day}</Text>
));
MemoizedSimpleDayComponent.displayName = 'MemoizedSimpleDayComponent';
