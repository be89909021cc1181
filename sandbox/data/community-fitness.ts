import { at, inDays } from '../clock.ts';

/** People stand here by the ids of their accounts; the answers have their names and pictures. */
export type DemoComment = {
  id: number;
  authorId: number;
  message: string;
  images: string[];
  likes: number[];
  createdAt: number;
};

export type DemoPost = {
  id: number;
  buildingId: number;
  authorId: number;
  title: string;
  message: string;
  images: string[];
  /** False while it waits for review. */
  approved: boolean;
  createdAt: number;
  likes: number[];
  comments: DemoComment[];
  /** Of a group's post; null for an announcement to everybody. */
  groupId?: number | null;
  isWelcomePost?: boolean;
  /** Of the feed's listings. */
  isMarketing?: boolean;
  price?: string;
};

type Notifications = { push: boolean; email: boolean };

export type DemoGroup = {
  id: number;
  buildingId: number;
  name: string;
  image: string | null;
  description: string;
  hideResidentsAvatar: boolean;
  /** What each member is told of, by the account's id. */
  members: Map<number, Notifications>;
};

const [MAYA, GRACE, NOAH, LENA, THEO, INES, ALMA, SAM] = [1, 3, 9, 10, 12, 13, 14, 15];
const [AMARA, BEN, CARMEN, ELIF, FELIX, GLORIA, MARGUERITE] = [16, 17, 18, 21, 22, 23, 29];

const group = (
  id: number,
  buildingId: number,
  name: string,
  image: string | null,
  description: string,
  members: number[],
  hideResidentsAvatar = true,
): DemoGroup => ({
  id,
  buildingId,
  name,
  image,
  description,
  hideResidentsAvatar,
  members: new Map(members.map((person) => [person, { push: true, email: false }])),
});

export const groups = () => [
  group(
    1,
    1,
    'around the house',
    'larkspur-house.jpg',
    'What happens on our floors, in the courtyard and on the roof. Ask, tell, lend and borrow.',
    [MAYA, LENA, THEO, INES, AMARA, BEN, CARMEN, ELIF, FELIX, GLORIA, MARGUERITE],
  ),
  group(2, 1, 'book club', 'suite.jpg', 'One book a month, in the lounge.', [LENA, AMARA, ELIF]),
  group(
    3,
    1,
    'dogs of Larkspur',
    'dog.jpg',
    'Walks at seven, treats at any time.',
    [MAYA, BEN],
    false,
  ),
  group(
    4,
    1,
    'rooftop gardening, herbs and the exchange of seedlings',
    null,
    'Everybody has a bed, a box or at least a pot.',
    [CARMEN],
  ),
  group(5, 4, 'tennis', 'gym.jpg', 'Doubles on Saturdays. Beginners are welcome.', [NOAH, ALMA]),
  group(6, 4, 'wine tasting', 'bistro.jpg', 'A different region every month.', [SAM]),
];

const comment = (
  id: number,
  authorId: number,
  message: string,
  days: number,
  fields: Partial<DemoComment> = {},
): DemoComment => ({
  id,
  authorId,
  message,
  images: [],
  likes: [],
  createdAt: Date.parse(inDays(-days)),
  ...fields,
});

type Line = [authorId: number, title: string, message: string, fields?: Partial<DemoPost>];

/** The first line is the newest post: each is a day older than the one before. */
const posts = (
  first: Pick<DemoPost, 'id' | 'buildingId' | 'groupId' | 'isMarketing'>,
  lines: Line[],
) =>
  lines.map(([authorId, title, message, fields], index): DemoPost => ({
    ...first,
    id: first.id + index,
    authorId,
    title,
    message,
    images: [],
    approved: true,
    createdAt: Date.parse(at('10:00', -1 - index)),
    likes: [],
    comments: [],
    ...fields,
  }));

// prettier-ignore
const aroundTheHouse = (): Line[] => [
  [BEN, 'Fondue evening?', 'I have a pot for eight. Who brings the bread?', { approved: false, images: ['bistro.jpg'] }],
  [GRACE, 'Bike room', 'Twelve new hooks are up. Please tag your bike by the end of the month.', { images: ['bikes.jpg'], likes: [MAYA, LENA], comments: [
    comment(1, LENA, 'At last! Is there room for a cargo bike?', 1),
    comment(2, GRACE, 'There is, beside the pump.', 1, { images: ['door.jpg'], likes: [LENA] }),
    comment(3, MAYA, 'Tagged mine this morning.', 0.2),
  ] }],
  [GLORIA, '', '', { isWelcomePost: true, likes: [MAYA] }],
  [AMARA, 'Sunset from the terrace', 'Yesterday, a quarter past eight.', { images: ['terrace.jpg', 'pool.jpg'], likes: [BEN, ELIF, MAYA] }],
  [FELIX, 'Things to know about the new coffee machine', 'Water first.\nThen the beans.\nThen the green button.\nThe red one is for cleaning.\nMilk goes into the fridge again, please.', { images: ['coffee.jpg', 'market.jpg', 'suite.jpg'], comments: [comment(4, ELIF, 'Which beans are in there? They are wonderful.', 3)] }],
  [MAYA, 'Found: a grey scarf', 'It hangs at the front desk.', { likes: [THEO] }],
  [ELIF, 'Five rooms, five chairs', 'I paint chairs. One of these may move in with you.', { images: ['suite.jpg', 'yoga.jpg', 'cinema.jpg', 'gym.jpg', 'massage.jpg'], likes: [LENA, INES] }],
  [MARGUERITE, 'Piano practice', 'Tell me if it carries through the wall. I play from four to five.', { comments: [comment(5, BEN, 'It does, and I open the door to hear more.', 6, { likes: [MARGUERITE, MAYA] })] }],
  [CARMEN, 'Tomato seedlings', 'Eleven of them look for a balcony.', { images: ['market.jpg', 'terrace.jpg', 'doorstep.jpg', 'pool.jpg'] }],
  [THEO, 'Chess on Thursdays', 'Lounge, eight o’clock. I bring the clock.'],
  [LENA, 'A ladder', 'Does anybody have one of three metres or more?', { comments: [comment(6, THEO, '1204, come by.', 9)] }],
  [BEN, 'Morning run', 'Six kilometres along the river, no hurry.'],
  [INES, 'Babysitting', 'I am sixteen and have done the course.', { likes: [AMARA] }],
  [AMARA, 'Recipe of the soup', 'You asked for it: onions, more onions, patience.'],
  [FELIX, 'Film night', 'The screening room is ours on Friday.', { images: ['cinema.jpg'] }],
  [ELIF, 'Lift 2', 'It stops at the tenth floor twice. Does yours?'],
  [GRACE, 'Recycling', 'Glass goes out on Wednesdays from now on.'],
  [MAYA, 'Thank you', 'Somebody carried my parcels up. You know who you are.', { likes: [LENA] }],
  [GLORIA, 'Choir', 'We miss a bass.'],
  [CARMEN, 'Compost', 'The box on the roof takes peels, but no citrus.'],
  [THEO, 'Lost: a chess clock', 'A black one, last seen in the lounge.'],
  [LENA, 'Table tennis', 'The table is back in the courtyard.'],
  [BEN, 'Moving boxes', 'Thirty, folded, beside the mail room.'],
  [INES, 'School concert', 'Saturday at five, and you are all invited.'],
  [MARGUERITE, 'Hello', 'My name is longer than my corridor. I am glad to be here.'],
];

/** What the home page announces, too: a post of a group, and one that belongs to none. */
const ANNOUNCED = [2, 40];

// prettier-ignore
export const groupPosts = (): DemoPost[] => [
  ...posts({ id: 1, buildingId: 1, groupId: 1 }, aroundTheHouse()),
  ...posts({ id: 40, buildingId: 1, groupId: null }, [
    [GRACE, 'Fire drill on Thursday', 'The bell rings at ten. Please take the stairs and meet in the courtyard.', { likes: [LENA] }],
  ]),
  ...posts({ id: 50, buildingId: 1, groupId: 2 }, [
    [LENA, 'Next book', 'We meet on the first Monday, in the lounge. New faces are welcome!'],
  ]),
  ...posts({ id: 60, buildingId: 4, groupId: 5 }, [
    [ALMA, 'Court 2 is dry again', 'Who plays on Saturday?', { images: ['gym.jpg'], comments: [comment(7, NOAH, 'I do.', 0.1)] }],
  ]),
];

export const announcedPosts = () =>
  groupPosts()
    .filter(({ id }) => ANNOUNCED.includes(id))
    .map(({ id, groupId = null, title, message, createdAt }) => ({
      id,
      groupId,
      author: { firstName: 'Grace', lastName: 'Whitfield', email: 'manager@example.com' },
      title,
      message,
      createdAt,
    }));

const listing = (price: string, ...images: string[]) => ({ price, images });

// prettier-ignore
export const feedPosts = (): DemoPost[] => [
  ...posts({ id: 101, buildingId: 1, isMarketing: false }, [
    [LENA, 'Lights in the courtyard', 'They come on at dusk now. Thank you to whoever asked for it!', { images: ['terrace.jpg'], likes: [MAYA, THEO], comments: [comment(8, THEO, 'And they are warm, not blue.', 0.1)] }],
    [THEO, 'Best pizza within a walk?', 'We have tried three. None had a crust worth the stairs.', { comments: [comment(9, MAYA, 'The corner of Fulton and Green.', 1), comment(10, BEN, 'Seconded.', 1)] }],
    [MAYA, 'New here', 'Twelfth floor, two plants, one cello.', { images: ['suite.jpg', 'doorstep.jpg', 'coffee.jpg'], likes: [LENA, THEO, BEN, ELIF, AMARA] }],
    [BEN, 'Snow on Sunday', 'The ramp gets salted at six.'],
    [AMARA, 'Yoga in the gym', 'Wednesdays at seven. Bring a mat and a neighbour.', { images: ['yoga.jpg'] }],
    [ELIF, 'Street closed', 'The market takes the whole block on Saturday.', { images: ['market.jpg'] }],
  ]),
  ...posts({ id: 121, buildingId: 1, isMarketing: true }, [
    [LENA, 'City bike, three gears', 'New tyres, old bell. Ride it before you buy it.', listing('120', 'bikes.jpg', 'doorstep.jpg')],
    [FELIX, 'Armchair', 'Green. Two cats have tested it.', listing('45.50', 'suite.jpg')],
    [MAYA, 'Cello lessons', 'The first one is free.', listing('0')],
  ]),
  ...posts({ id: 141, buildingId: 4, isMarketing: true }, [
    [ALMA, 'Tennis racket', 'Light, for a small hand.', listing('30', 'gym.jpg')],
  ]),
];
