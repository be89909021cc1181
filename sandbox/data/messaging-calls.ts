/*
 * Provides the demo's chat inboxes, conversations and phone calls. Times are ages in minutes or
 * days, not dates, so whoever reads them has to subtract them from the current time. talk and call
 * make the messages, longTalk and everyday make whole series from tables of phrases, and
 * conversations joins these with threads written by hand. A conversation is known by its name, a
 * number followed by a team or by MTRQ and a request id.
 */
import type { ChatInbox, TeamType } from '../../src/features/messaging-calls/records.ts';

/**
 * In minutes, to match minutesAgo; the HOUR of maintenance-requests.ts is in milliseconds.
 */
const DAY = 24 * 60;

// Inboxes

const reply = (id: number, title: string, message: string) => ({ id, title, message });

/**
 * A phone of 0 means no line and turns texting and call recording off as well. The replies have
 * the ids 1 to 3 in each inbox, so an id is unique only within its inbox.
 */
const inbox = (type: TeamType, name: string, phone: number): ChatInbox => ({
  type,
  name,
  phone,
  enableSMS: phone > 0,
  recordCalls: phone > 0,
  customReplies: [
    reply(1, 'On my way', 'Thank you for your message. Somebody is on the way.'),
    reply(2, 'Tomorrow', 'Thank you for your message. We will take care of it tomorrow morning.'),
    reply(3, 'Need a picture', 'Could you send us a picture of it, please?'),
  ],
});

type DemoInboxes = {
  /** The app knows these three by their names. Only the maintenance team has a phone line. */
  inboxes: ChatInbox[];
  custom?: { name: string };
  smsCredits: number;
};

/** By building. */
export const demoInboxes = (): Record<number, DemoInboxes> => ({
  1: {
    inboxes: [
      inbox('PMT', 'Property Manager', 0),
      inbox('FDC', 'Front Desk Concierge', 0),
      inbox('MT', 'Maintenance', 3125550144),
    ],
    custom: { name: 'Moving Help' },
    smsCredits: 3,
  },
});

// Conversations

export type DemoMessage = {
  /** "team" is the first person of the team, "system" an automatic reply. */
  from: 'resident' | 'team' | 'system';
  text: string;
  /**
   * A larger number is older. talk gives its last line the minutes passed in and adds 4 for each
   * line that follows a given one: talk(DAY, ...) with two lines yields 1444 and 1440, and the
   * picture sent at DAY - 5 comes next at 1435.
   */
  minutesAgo: number;
  attributes?: Record<string, unknown>;
  /** A file of the demo community. */
  picture?: string;
};
export type DemoConversation = {
  name: string;
  messages: DemoMessage[];
  /** The team has yet to join it. */
  isNew?: boolean;
  isUnread?: boolean;
  /**
   * 0 is a real value, used for 21_MT, so a check has to look for undefined and not for a falsy
   * value.
   */
  closedDaysAgo?: number;
  assignee?: number;
};

/** Lines that follow each other, a few minutes apart; the resident begins. */
const talk = (minutesAgo: number, ...lines: string[]): DemoMessage[] =>
  lines.map((text, index) => ({
    from: index % 2 === 0 ? 'resident' : 'team',
    text,
    minutesAgo: minutesAgo + (lines.length - 1 - index) * 4,
  }));

/**
 * The end of the status decides who called, and its beginning whether the call was answered.
 * 'Unanswered Inbound' does not start with 'Answered', so it becomes a missed call from the
 * resident. 'Voicemail' would come out the same way, which is why the one in 10_MT is written out
 * instead.
 */
const call = (status: string, minutesAgo: number): DemoMessage => ({
  from: status.endsWith('Outbound') ? 'team' : 'resident',
  text: status.startsWith('Answered') ? 'Call, 3 minutes' : 'Missed call',
  minutesAgo,
  attributes: { status },
});

/**
 * Both parts go into one sentence, as in 'The oven light is out.', so the second has to begin with
 * a verb. The fifteen pairs give four messages each. The first pair is the oldest, ending 14 weeks
 * and 50 minutes ago, and the last one ends 50 minutes ago.
 */
const THINGS = [
  ['kitchen faucet', 'drips'],
  ['bathroom fan', 'is loud'],
  ['oven light', 'is out'],
  ['balcony door', 'sticks'],
  ['thermostat', 'shows an error'],
  ['dishwasher', 'leaves water standing'],
  ['closet door', 'came off its rail'],
  ['shower head', 'sprays sideways'],
  ['smoke detector', 'chirps'],
  ['window blind', 'won’t come down'],
  ['garbage disposal', 'hums and stops'],
  ['intercom', 'crackles'],
  ['fridge', 'is too warm'],
  ['hallway lamp', 'flickers'],
  ['mailbox key', 'turns but doesn’t open'],
];

/** Sixty messages, one matter a week. */
const longTalk = () =>
  THINGS.flatMap(([thing, problem], index) =>
    talk(
      50 + (THINGS.length - 1 - index) * 7 * DAY,
      `Hello! The ${thing} ${problem}. Could somebody have a look?`,
      `Hi Maya, I can be there at ten. Is that all right?`,
      'Perfect, thank you.',
      `Done. The ${thing} is fine again.`,
    ),
  );

/**
 * Goes into the attributes of the voicemail in 10_MT, whose own text is just one word.
 */
const TRANSCRIPT =
  'Hello, this is Lena Fischer in 1206. Water is coming through the ceiling of my bathroom, and it is getting more by the minute. I have put a bucket under it, but please send somebody right away. I have also turned off the light in there because the water runs along the lamp. My number is 312 555 0110. Thank you.';

/** Everyday matters for the inboxes of the teams. */
const MATTERS: Record<'MT' | 'PMT' | 'FDC' | 'CUST', string[][]> = {
  MT: [
    ['The heating in the bedroom is cold.', 'I will bleed it this afternoon.'],
    ['Could you check the lock of my door? It is hard to turn.'],
    ['A light in the corridor of the second floor is out.', 'Thank you for telling us!'],
  ],
  PMT: [
    ['When does my lease end?', 'On the last day of August. Shall we talk about the next one?'],
    ['I would like to add my partner to the lease.'],
    ['Is the rent due on a holiday, too?', 'It is enough if it arrives the day after.'],
  ],
  FDC: [
    ['A friend arrives at six. Could you let her up?', 'With pleasure.'],
    ['Did somebody hand in a grey scarf?'],
    ['May I borrow the luggage cart tonight?', 'Of course, it is beside the desk.'],
  ],
  CUST: [
    ['I move out on the 28th. Can I have the freight elevator?', 'From nine to noon it is yours.'],
    ['Where can the movers park?'],
  ],
};

/** What sets some of them apart: read, closed and assigned in every combination that is filtered. */
const STATES: Partial<DemoConversation>[] = [
  { isUnread: true },
  { assignee: 2 },
  { closedDaysAgo: 3, assignee: 11 },
  {},
  { assignee: 11, isUnread: true },
  { closedDaysAgo: 9 },
];

/**
 * These become 18_MT, 19_MT and 20_MT. A fourth would get the name 21_MT, which the next
 * conversation already has.
 */
const RESULTS = ['Answered Inbound', 'Answered Outbound', 'Unanswered Inbound'];

/**
 * The numbers from here on must stay clear of names written by hand: with 21_MT taken, MT starts
 * at 22, and its 16 conversations end at 37_MT.
 */
function everyday(team: keyof typeof MATTERS, from: number, count: number): DemoConversation[] {
  const matters = MATTERS[team];
  return Array.from({ length: count }, (_, index) => ({
    name: `${from + index}_${team}`,
    messages: talk(90 + index * 0.7 * DAY, ...matters[index % matters.length]),
    ...STATES[index % STATES.length],
  }));
}

/** Of Larkspur House. */
export const conversations = (): DemoConversation[] => [
  { name: '1_MT', messages: longTalk(), assignee: 2 },
  {
    name: '1_PMT',
    messages: talk(16 * DAY + 5, 'Is the roof terrace open in winter?', 'Yes, until ten at night.'),
  },
  {
    name: '1_FDC',
    messages: [
      ...talk(3 * 60, 'Has my parcel arrived?'),
      {
        from: 'system',
        text: 'Thank you for your message. The front desk answers between 8 am and 10 pm.',
        minutesAgo: 3 * 60 - 1,
      },
    ],
    isUnread: true,
  },
  { name: '1_CUST', messages: talk(5 * DAY, 'Do you have moving boxes?', 'Ten are left.') },
  {
    name: '1_MTRQ_901',
    messages: [
      ...talk(DAY, 'This is the faucet.', 'Thank you, I will bring a new cartridge.'),
      { from: 'resident', text: '', minutesAgo: DAY - 5, picture: 'faucet.jpg' },
    ],
    isUnread: true,
  },
  { name: '1_MTRQ_902', messages: talk(3 * DAY, 'Is there any news?', 'The part is ordered.') },
  {
    name: '1_MTRQ_903',
    messages: talk(18 * DAY, 'It opens again, thank you!', 'You are welcome.'),
    closedDaysAgo: 18,
  },
  {
    name: '10_MT',
    messages: [
      ...talk(2 * DAY, 'Good morning! My bathroom smells damp.', 'I will come by on Thursday.'),
      {
        from: 'resident',
        text: 'Voicemail',
        minutesAgo: 12,
        attributes: {
          status: 'Voicemail',
          emergency: true,
          transcription: TRANSCRIPT,
          recording: 'voicemail.mp3',
          duration: 23,
        },
      },
    ],
    isUnread: true,
  },
  { name: '10_MTRQ_904', messages: talk(10, 'It is getting worse.'), isUnread: true },
  { name: '16_MT', messages: talk(25, 'Hello, is anybody there?'), isNew: true, isUnread: true },
  {
    name: '17_MT',
    messages: [
      ...talk(5 * 60, 'Please text me, I have no internet at home.'),
      {
        from: 'team',
        text: 'I will be there at four.',
        minutesAgo: 4 * 60,
        attributes: { isSMS: true },
      },
      {
        from: 'resident',
        text: 'Great, see you then',
        minutesAgo: 3 * 60,
        attributes: { isSMS: true },
      },
      {
        from: 'team',
        text: 'I am running ten minutes late.',
        minutesAgo: 2 * 60,
        attributes: { isSMS: true, status: 'error' },
      },
    ],
    assignee: 2,
  },
  ...RESULTS.map((status, index) => ({
    name: `${18 + index}_MT`,
    messages: [...talk(9 * 60, 'Could you call me, please?'), call(status, 8 * 60 + index)],
  })),
  { name: '21_MT', messages: [call('Unanswered Outbound', 11 * 60)], closedDaysAgo: 0 },
  ...everyday('MT', 22, 16),
  ...everyday('PMT', 16, 14),
  ...everyday('FDC', 24, 14),
  ...everyday('CUST', 30, 6),
];

// Calls

export type DemoCall = { resident: number; status: string; minutesAgo: number };

/**
 * 'Unanswered Inbound' stands here twice, so 33 of the 100 calls have it. The 36 residents are a
 * multiple of these six entries, so a resident keeps one status: number 16 comes up at index 0, 36
 * and 72, which all lead to the first entry.
 */
const STATUSES = [
  'Unanswered Inbound',
  'Answered Inbound',
  'Answered Outbound',
  'Voicemail',
  'Unanswered Outbound',
  'Unanswered Inbound',
];

/** The newest first; enough for a further page of each kind. */
export const demoCalls = (): DemoCall[] =>
  Array.from({ length: 100 }, (_, index) => ({
    resident: 16 + (index % 36),
    status: STATUSES[index % STATUSES.length],
    minutesAgo: 30 + index * 5 * 60,
  }));

export const SUGGESTIONS_A_DAY = 5;
