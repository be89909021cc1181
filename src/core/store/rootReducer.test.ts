import { addSlice, RESTORED, rootReducer, START_AFRESH } from './rootReducer';

test('what the device has kept waits for a slice that loads later, and goes with its person', () => {
  const portal = { notifications: [], loading: false, refreshing: false };
  const restored = rootReducer(undefined, { type: RESTORED, state: { portal } });
  const left = rootReducer(restored, { type: START_AFRESH });

  const initial = { ...portal, notifications: null };
  addSlice('portal', (state = initial) => state);
  expect(rootReducer(restored, { type: 'SLICE_ADDED' }).portal).toEqual(portal);
  expect(rootReducer(left, { type: 'SLICE_ADDED' }).portal).toEqual(initial);
});
