import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { Text } from '@/components/Text';
import { getBuildingData } from '@/core/building/state';
import { hideMessage, useFlashMessage } from '@/core/flashMessage';
import { signIn } from '@/core/session/actions';
import { configureStore } from '@/core/store/configureStore';
import { Congratulations } from '@/features/loyalty-rewards';
import { setLoyaltySettings } from '@/features/loyalty-rewards/state/loyalty';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { getSurveyData } from '../api';
import { hasQuestion, questionsOf } from './questions';
import { SurveyWindow } from './SurveyWindow';

const Message = () => <Text>{useFlashMessage()?.message}</Text>;

async function open(id: number, { earnsPoints = false } = {}) {
  const sandbox = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn('email=resident%40example.com&password=Welcome1'));
  await store.dispatch(getBuildingData());
  await store.dispatch(loadRewards());
  store.dispatch(
    setLoyaltySettings({ isLoyaltySystemEnabled: earnsPoints, isPointsAccumulationEnabled: true }),
  );
  const { data } = await getSurveyData(id);
  const close = jest.fn();
  await render(
    <Provider store={store as never}>
      <LayerHost>
        <SurveyWindow data={data} onClose={close} />
        <Message />
        <Congratulations />
      </LayerHost>
    </Provider>,
  );
  const sent = async () => {
    const answers = sandbox.requests.filter(({ method }) => method === 'POST');
    return JSON.parse((await answers.at(-1)?.clone().text()) ?? '');
  };
  return { ...sandbox, sent, close };
}

const choose = (name: string, role = 'radio') => press(name, role);

afterEach(hideMessage);

test('a poor last rating leads to a comment, which a failure leaves there to be sent again', async () => {
  const { next, sent } = await open(4, { earnsPoints: true });
  await choose('Satisfied');
  await press('Next');
  expect(await screen.findByRole('radio', { name: 'Satisfied' })).not.toBeChecked();
  await choose('Satisfied');
  await press('Next');
  await choose('Happy');
  const measureInWindow = (tell: (...place: number[]) => void) => tell(40, 500, 310, 50);
  await fireEvent(await button('Submit'), 'pressIn', { currentTarget: { measureInWindow } });
  await press('Submit');
  await type('How can we improve?', 'Come earlier');
  // The second of two quick taps is none on the new button.
  expect(screen.getByTestId('pressShield')).toHaveStyle({ left: 40, top: 500 });

  next({ path: '/api/survey/4/answer', status: 500, message: 'The server rests.' });
  await press('Submit');
  await see('The server rests.');
  await press('Submit');
  await see('Congratulations! You received 20 point(s) for completing Answer a survey activity');
  expect(await sent()).toEqual({
    answers: [[3], [3], [2]],
    comment: 'Come earlier',
    maintenanceId: 1,
  });
});

test('a tap beside a written complaint asks before it is gone; the cross closes it at once', async () => {
  const { close } = await open(5);
  await choose('Thumb down');
  await press('Submit');
  await type('How can we improve?', 'Come earlier');
  await fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  await press('Stay');
  expect(await screen.findByDisplayValue('Come earlier')).toBeOnTheScreen();
  expect(close).not.toHaveBeenCalled();
  await press('Close survey');
  expect(close).toHaveBeenCalledTimes(1);
});

test('a thumb up is sent at once, with the reservation that it is about', async () => {
  const { sent } = await open(5);
  await choose('Thumb up');
  await press('Submit');
  await see('Thanks for your feedback !');
  expect(await sent()).toEqual({ answers: [[1]], comment: '', reservationId: 1 });
});

test('several options go out in the order in which they were ticked; none is no answer', async () => {
  const { sent } = await open(3);
  await choose('A run', 'checkbox');
  await choose('A run', 'checkbox');
  await waitFor(async () => expect(await button('Submit')).toBeDisabled());
  await choose('A run', 'checkbox');
  await choose('Movie night', 'checkbox');
  await press('Submit');
  await see('Thanks for your feedback !');
  expect(await sent()).toEqual({ answers: [[4, 0]], comment: '' });
});

test('a touch that slides off an icon leaves the stored answer selected', async () => {
  await open(4);
  await choose('Happy');
  const drawing = () => JSON.stringify(screen.toJSON());
  const before = drawing();
  const other = screen.getByRole('radio', { name: 'Angry' });
  await fireEvent(other, 'pressIn');
  expect(drawing()).not.toBe(before);
  await fireEvent(other, 'pressOut');
  expect(drawing()).toBe(before);
});

test('a rating needs no options; a choice without any is not asked', () => {
  const questions = [{ title: 'How was it?', answerOptions: null as never }];
  const rating = { id: 4, type: 'Rating', subtype: 'stars' as const, questions };
  expect(questionsOf(rating)).toEqual([{ title: 'How was it?', answerOptions: [] }]);
  expect(hasQuestion(rating)).toBe(true);
  expect(hasQuestion({ ...rating, type: 'Single choice' })).toBe(false);
});
