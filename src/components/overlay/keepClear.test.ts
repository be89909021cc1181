import { renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { ClosedContext } from './held';
import { roomToKeep, useKeepClear } from './keepClear';

const zone = { left: 0, top: 0, width: 320, height: 568 };

test.each([
  ['nothing', [], 0],
  ['a footer', [[498, 70]], 70],
  [
    'a footer and a dialog that reaches down to it',
    [
      [498, 70],
      [200, 290],
    ],
    368,
  ],
  ['a dialog in the middle', [[150, 250]], 0],
  [
    'what has scrolled below the edge, and a hidden screen',
    [
      [600, 50],
      [0, 0],
    ],
    0,
  ],
  ['a sheet that leaves no room', [[20, 548]], 508],
  ['the button of a closed menu', [[498, 70, -320]], 0],
  ['the button of the next tab', [[498, 70, 320]], 0],
])('a message rises above %s', async (_, places, room) => {
  const leaves: (() => void)[] = [];
  for (const [top, height, left = 0] of places) {
    const { result } = await renderHook(useKeepClear);
    const measureInWindow = (tell: (...place: number[]) => void) => tell(left, top, 320, height);
    result.current({ measureInWindow } as Parameters<typeof result.current>[0]);
    leaves.push(() => result.current(null));
  }
  expect(roomToKeep(zone, 60)).toBe(room);
  leaves.forEach((leave) => leave());
  expect(roomToKeep(zone, 60)).toBe(0);
});

test('a dialog that is on its way out moves no message', async () => {
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(ClosedContext, { value: true }, children);
  const { result } = await renderHook(useKeepClear, { wrapper });
  const measureInWindow = (tell: (...place: number[]) => void) => tell(0, 20, 320, 548);
  result.current({ measureInWindow } as Parameters<typeof result.current>[0]);
  expect(roomToKeep(zone, 60)).toBe(0);
});
