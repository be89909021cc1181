/** What the writing aid can do with a text. */
export type WritingOption = {
  guidelineShort: string;
  /** The instruction that the writer gets. */
  guidelineLong: string;
  icon: string;
  adjustTone: boolean;
};

const options = (adjustTone: boolean, rows: [icon: string, short: string, long: string][]) =>
  rows.map(([icon, guidelineShort, guidelineLong]): WritingOption => ({
    guidelineShort,
    guidelineLong,
    icon,
    adjustTone,
  }));

export const nonToneGuidelines = options(false, [
  ['🧹', 'Make it clearer', 'Rewrite the message to improve clarity, without changing meaning.'],
  ['↩️', 'Make it shorter', 'Condense the message while keeping its meaning.'],
  ['📝', 'Make it longer', 'Expand the message with additional useful context.'],
  ['💡', 'Add more details', 'Add relevant details to make the message more complete.'],
  ['🖊', 'Rewrite completely', 'Rewrite the message from scratch, keeping the original intent.'],
  [
    '🔧',
    'Fix spelling & grammar',
    'Correct grammar and spelling without changing tone or meaning.',
  ],
]);

export const toneGuidelines = options(true, [
  ['🎉', 'Make it more exciting', 'Make the message more lively and enthusiastic.'],
  ['😊', 'Make it more friendly', 'Make the message sound more friendly and approachable.'],
  ['💼', 'Make it more professional', 'Rewrite the message to sound more formal and polished.'],
  ['💪', 'Make it more confident', 'Make the message sound more assertive and confident.'],
]);
