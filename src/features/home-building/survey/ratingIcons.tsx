import { StarIcon } from 'phosphor-react-native/src/icons/Star';
import { ThumbsDownIcon } from 'phosphor-react-native/src/icons/ThumbsDown';
import { ThumbsUpIcon } from 'phosphor-react-native/src/icons/ThumbsUp';
import type { ComponentType } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { COLOR_BASE_WHITE, COLOR_PRIMARY } from '@/components/theme/tokens';
import type { SurveyRecord } from '../records';

type IconProps = { isSelected: boolean };
type Rating = { label: string; Icon: ComponentType<IconProps> };

const SIZE = 50;

const glyph = (Icon: typeof StarIcon) =>
  function Glyph({ isSelected }: IconProps) {
    return <Icon size={SIZE} weight={isSelected ? 'fill' : 'regular'} color={COLOR_PRIMARY} />;
  };

/** A ring with a face; selected, a disc with a white one. */
const face = (mouth: string, eyes = 'M17 19v3M33 19v3') =>
  function Face({ isSelected }: IconProps) {
    return (
      <Svg width={SIZE} height={SIZE} viewBox="0 0 50 50" fill="none">
        <Circle
          cx={25}
          cy={25}
          r={20}
          stroke={COLOR_PRIMARY}
          strokeWidth={2.6}
          fill={isSelected ? COLOR_PRIMARY : 'none'}
        />
        <Path
          d={`${eyes}${mouth}`}
          stroke={isSelected ? COLOR_BASE_WHITE : COLOR_PRIMARY}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    );
  };

const Star = glyph(StarIcon);
const stars = (count: number): Rating => ({
  label: `${count} ${count === 1 ? 'star' : 'stars'}`,
  Icon: Star,
});

/** From the worst to the best; the place in the list is the answer. */
export const RATINGS: Record<NonNullable<SurveyRecord['subtype']>, Rating[]> = {
  thumbs: [
    { label: 'Thumb down', Icon: glyph(ThumbsDownIcon) },
    { label: 'Thumb up', Icon: glyph(ThumbsUpIcon) },
  ],
  smiley: [
    { label: 'Angry', Icon: face('M17 34q8-7 16 0', 'M14 16l6 4M36 16l-6 4') },
    { label: 'Unhappy', Icon: face('M17 32h16') },
    { label: 'Happy', Icon: face('M17 30q8 7 16 0') },
    { label: 'Satisfied', Icon: face('M15 28h20q-2 9-10 9t-10-9z') },
  ],
  stars: [1, 2, 3, 4, 5].map(stars),
};
