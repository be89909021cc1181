/** So many guests may a household bring along in a year. */
export const YEARLY_PASSES = 12;

/** Six digits for the number pad of the desk, for each resident others. */
export const passCode = (clientId: number) => String(((clientId * 73_939) % 900_000) + 100_000);

const MAYA = 101;
const LENA = 110;

/** What was used up earlier this year. Lena was let in with more guests than she had passes. */
export const usedBefore: Record<number, number> = { [MAYA]: 3, [LENA]: YEARLY_PASSES + 1 };

/** A busy day at the desk: somebody comes every eleven minutes, now and then with guests. */
export const checkInsOfTheDay = (clientIds: number[]) =>
  Array.from({ length: 130 }, (_, index) => ({
    clientId: clientIds[(index * 7) % clientIds.length],
    guestCount: index % 13 === 5 ? 2 : Number(index % 7 === 1),
    minutesAgo: 5 + index * 11,
  }));

/** What the scanner of a browser offers. */
export const PASS_CODES = [
  { name: 'The guest pass of Maya Okafor', code: passCode(MAYA) },
  { name: 'A pass without guests left', code: passCode(LENA) },
  { name: 'A pass that nobody has', code: '100000' },
];
