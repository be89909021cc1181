import { withFields, withLists } from './lists';

const answered = <Data>(data: unknown) => Promise.resolve({ status: 200, data: data as Data });

test('what the server leaves out of its lists is nobody’s crash', async () => {
  expect((await withLists(answered<string[]>(null))).data).toEqual([]);
  expect((await withLists(answered<string[]>(['a', null, 'b']))).data).toEqual(['a', 'b']);
  type Page = { name: string; amenities: { id: number }[]; events?: { id: number }[] | null };
  const page = answered<Page>({ name: 'Home', amenities: [null, { id: 1 }], events: null });
  expect((await withLists(page, 'amenities', 'events')).data).toEqual({
    name: 'Home',
    amenities: [{ id: 1 }],
    events: [],
  });
});

test('old records are completed, and what they do have stays', async () => {
  type Event = { name: string; taken: number; clients: { id: number }[]; place?: string };
  const events = answered<Event[]>([
    { name: null, place: 'Pool' },
    { name: 'Yoga', taken: 0, clients: [null, { id: 1 }] },
    { name: '24', taken: '3.00' },
    { name: '', taken: '' },
  ]);
  const missing = { name: '', taken: 5, clients: [] };
  expect((await withFields(events, missing)).data).toEqual([
    { name: '', taken: 5, clients: [], place: 'Pool' },
    { name: 'Yoga', taken: 0, clients: [{ id: 1 }] },
    { name: '24', taken: 3, clients: [] },
    { name: '', taken: 5, clients: [] },
  ]);
});
