import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const remember = (answer: boolean) => {
  isReduced = answer;
};

void AccessibilityInfo.isReduceMotionEnabled()?.then(remember, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', remember);

/** The duration of a movement; none when the phone asks for less motion. */
export const motion = (milliseconds: number) => (isReduced ? 0 : milliseconds);
