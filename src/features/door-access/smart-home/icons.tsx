import type { ComponentType, ReactNode } from 'react';
import Svg, { G, Path, Text } from 'react-native-svg';

type IconProps = { color?: string; size?: number };
export type Icon = ComponentType<IconProps>;

const ROUND = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Lines in one colour. */
const lines = (outline: string, width: number, height: number): Icon =>
  function Lines({ color, size = 24 }) {
    return (
      <Svg width={size} height={size} viewBox={`0 0 ${width} ${height}`}>
        <Path {...ROUND} d={outline} stroke={color} strokeWidth={1.5} />
      </Svg>
    );
  };

export const Thermometer = lines(
  'M8 13.5V5.25a2.75 2.75 0 0 1 5.5 0v8.25a4.75 4.75 0 1 1-5.5 0M10.75 8v7.5M17 5h4M17 9h3M17 13h4',
  25,
  24,
);

const wave = (y: number) => `M2 ${y}c2.8-3 5.6-3 8.4 0s5.6 3 8.4 0`;
export const FanSpeedLow = lines(wave(10), 21, 20);
export const FanSpeedMedium = lines(wave(7) + wave(13), 20, 20);
export const FanSpeedHigh = lines(wave(4) + wave(10) + wave(16), 20, 20);

/** From straight right to straight down, out of the corner where the unit hangs. */
const RAYS = [0, 22.5, 45, 67.5, 90].map((angle) => {
  const [x, y] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
  const at = (distance: number) =>
    `${(2 + x * distance).toFixed(2)} ${(2 + y * distance).toFixed(2)}`;
  return `M${at(9)}L${at(17)}`;
});

/** How strong each ray is; 0 leaves it out. */
const airFlow = (strengths: number[], more?: (color?: string) => ReactNode): Icon =>
  function AirFlow({ color, size = 24 }) {
    return (
      <Svg width={size} height={size} viewBox="0 0 21 21">
        <Path d="M1 1h7a7 7 0 0 1-7 7Z" fill={color} />
        <G {...ROUND} stroke={color} strokeWidth={1.5}>
          {RAYS.map((ray, index) => (
            <Path key={ray} d={ray} opacity={strengths[index]} />
          ))}
        </G>
        {more?.(color)}
      </Svg>
    );
  };

export const AirFlowHorizontal = airFlow([1, 0.4, 0.4, 0.4, 0.4]);
export const AirFlowDiagonal = airFlow([0.2, 0.2, 1, 0.2, 0.2]);
export const AirFlowVertical = airFlow([0.2, 0.2, 0.2, 0.2, 1]);
export const AirFlowAuto = airFlow([1, 0, 0, 0, 1], (color) => (
  <Path
    {...ROUND}
    d="M16.5 7A15 15 0 0 1 7 16.5M13.8 8.2 16.5 7l1.2 2.7M9.7 17.7 7 16.5l1.2-2.7"
    stroke={color}
    strokeWidth={1.5}
  />
));
export const AirFlowOff = airFlow([0.2, 0, 0, 0, 0.2], (color) => (
  <Text x={6} y={16} fontSize={7} fontWeight="bold" fill={color}>
    OFF
  </Text>
));
