/*
 * Serves the checklists that residents fill in, and a page on which the property manager approves
 * them or sends items back. The list is created once per call of the routes function and changed
 * in place, so a resident's PUT, a photo upload and a review act on the same objects. A checklist
 * is signed through PUT, which may send the manager a link to the review page; the review then
 * sets the status that the resident sees next. Points are credited at signing or at approval,
 * depending on approvalRequired.
 */
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import { demoChecklists, type DemoChecklist } from '../data/inspections-checklists.ts';
import { bodyOf, formOf, listOf, personWithRole, refuse, type Routes } from '../server.ts';
import { page } from './webApp.ts';

/**
 * Counts stored and newly sent photos together. The refusal below spells the number out in words,
 * so change both at once.
 */
const MOST_PHOTOS = 3;

/** Pages of others, on which a task is carried out or goes on. */
export const checklistPages = new Hono();
// Nothing is looked up here: whatever name stands in the path becomes the title and the heading.
// The html tag escapes it, so a "<" in the name shows up as text.
checklistPages.get('/:name', (c) =>
  c.html(
    page(
      c.req.param('name'),
      html`<h1>${c.req.param('name')}</h1>
        <p>Take your time.</p>
        <ul>
          <li>
            <label>Your answer <input /></label>
          </li>
        </ul>`,
    ),
  ),
);

/** The checklists of the residents, and the page on which the property manager looks at signed ones. */
export const checklistsRoutes: Routes = (world) => {
  const routes = new Hono();
  const checklists = demoChecklists();
  // Takes clientId out of the answers to the resident. The rest is a shallow copy, so rooms and
  // items are still shared with the stored checklist.
  const withoutOwner = ({ clientId: _, ...checklist }: DemoChecklist) => checklist;

  // Returns the stored object itself, not a copy, so whatever a route sets on it lasts for later
  // requests. An unknown id ends the request with 404.
  const find = (c: Context) => {
    const found = checklists.find(({ id }) => id === Number(c.req.param('id')));
    if (!found) throw refuse(404, 'This task is no longer there.');
    return found;
  };
  // Checks the role first, then existence, then ownership: an unknown id gives 404, and a
  // checklist of another resident 403.
  const findOwn = (c: Context) => {
    const person = personWithRole(world, c, 'Client');
    const found = find(c);
    if (found.clientId !== person.record.id) throw refuse(403, 'This task is not yours.');
    return { person, found };
  };
  // The "!" promises that an account exists for the checklist's clientId. Demo data without one
  // would break the review page when it reads the names.
  const residentOf = ({ clientId }: DemoChecklist) =>
    world.accounts.find(({ record }) => record.id === clientId)!;

  routes.get('/checklist-assigned', (c) => {
    const { record } = personWithRole(world, c, 'Client');
    const own = checklists.filter(({ clientId }) => clientId === record.id);
    return c.json({ checklists: own.map(withoutOwner) });
  });

  // Replaces status, rooms, inputs and signatures as a whole. A field that the body leaves out is
  // overwritten with undefined, so the caller has to send all four, with the photos inside the
  // rooms. An approved checklist can't be changed any more.
  routes.put('/checklist-assigned/:id{[0-9]+}', async (c) => {
    const { person, found } = findOwn(c);
    if (found.status === 'Approved') throw refuse(409, 'This task has been approved already.');
    const { status, rooms, inputs, signatures } = (await bodyOf(c)) as DemoChecklist;
    // Any other status counts as saved progress: it is stored, but neither credited nor announced.
    const isDone = status === 'Completed' || status === 'Pending Approval';
    // After a lost answer it comes a second time.
    const isNews = isDone && found.status !== status;
    // Has to come after isNews, which compares the new status with the stored one. If a signed
    // checklist is sent again with the same status, isNews is false, and there is no second credit
    // or message.
    Object.assign(found, { status, rooms, inputs, signatures });

    // Where approval is required, the credit waits for the review route below, so that signing
    // alone earns nothing.
    if (isNews && !found.approvalRequired) world.rewards.credit(person, 'checklists:complete');
    if (isNews && status === 'Pending Approval') {
      // The link takes its origin from the current request, so it works on whatever host and port
      // the sandbox was reached. The "/api" in it is written out by hand and has to match where
      // these routes are mounted.
      world.sent.push({
        to: 'manager@example.com',
        text: `${person.firstName} ${person.lastName} has signed "${found.name}". Approve it, or send items back:`,
        link: `${new URL(c.req.url).origin}/api/checklist-assigned/${found.id}/review`,
        at: new Date().toISOString(),
      });
    }
    return c.json(withoutOwner(found));
  });

  routes.post('/checklist-assigned/:id{[0-9]+}/item/:item/image', async (c) => {
    const { found } = findOwn(c);
    // Searches the items of all rooms as one list. The item found is the stored one, so setting
    // its images below changes the checklist.
    const item = found.rooms
      ?.flatMap(({ roomItems }) => roomItems)
      .find(({ id }) => id === Number(c.req.param('item')));
    if (!item) throw refuse(404, 'This item is no longer there.');
    const { image } = await formOf(world, c);
    const added = listOf(image);
    // Builds a new list first and assigns it only after the check. With two photos stored and two
    // sent, the sum is four, the request ends with 422 and the two stored ones stay as they were.
    const images = [...(item.images ?? []), ...added];
    if (images.length > MOST_PHOTOS) throw refuse(422, 'An item has three photos at most.');
    item.images = images;
    // Answers with the new names alone, not with the whole list of the item.
    return c.json(added);
  });

  routes.post('/checklist-assigned/attachment', async (c) => {
    personWithRole(world, c, 'Client');
    const { file } = await formOf(world, c);
    // Refuses a missing or empty file, and also anything but a single string. The name goes back
    // to the caller and isn't stored on a checklist here.
    if (typeof file !== 'string' || !file) throw refuse(422, 'The file is missing.');
    return c.json({ filename: file });
  });

  // For a person or a test that plays the property manager.
  routes.get('/checklist-assigned/:id{[0-9]+}/review', (c) => {
    const found = find(c);
    const { firstName, lastName } = residentOf(found);
    return c.html(
      page(
        found.name,
        html`<h1>${found.name}</h1>
          <p>${firstName} ${lastName} · ${found.status}</p>
          <form method="post">
            ${found.rooms?.map(
              (room) =>
                html`<h2>${room.name}</h2>
                  <ul>
                    ${room.roomItems.map(
                      ({ id, name, rating, notes, images }) =>
                        html`<li>
                          <label><input type="checkbox" name="item" value="${id}" /> ${name}</label>
                          <span>
                            ${[rating, notes].filter(Boolean).join(', ')}
                            ${images?.map(
                              (image) =>
                                html`<img
                                  src="/tolvary-images/checklist/${image}"
                                  alt=""
                                  height="40"
                                />`,
                            )}
                          </span>
                        </li>`,
                    )}
                  </ul>`,
            )}
            <p><input name="note" placeholder="A note for the resident" aria-label="Note" /></p>
            <button name="decision" value="back">Send these back</button>
            <button name="decision" value="approve">Approve</button>
          </form>`,
      ),
    );
  });

  routes.post('/checklist-assigned/:id{[0-9]+}/review', async (c) => {
    const found = find(c);
    const { decision, item, note } = await c.req.parseBody({ all: true });
    // With "all", parseBody gives a string for one ticked box and an array for several; flat()
    // evens this out. Nothing ticked gives [], "3" gives [3], and ["3", "5"] gives [3, 5].
    const sentBack = [item ?? []].flat().map(Number);
    // Comes before the first change, so a refused answer leaves the checklist as it was.
    if (decision === 'back' && sentBack.length === 0) throw refuse(422, 'Choose what to redo.');

    const isSentBack = decision === 'back';
    found.status = isSentBack ? 'Revision Requested' : 'Approved';
    found.revisionRequestNote = isSentBack ? String(note ?? '') : null;
    // Marks are set anew on every item, not just on the ticked ones. That clears those of an
    // earlier round, and an approval leaves none.
    found.rooms = found.rooms?.map((room) => {
      const roomItems = room.roomItems.map((one) => ({
        ...one,
        revisionRequested: isSentBack && sentBack.includes(one.id),
      }));
      // One marked item is enough to mark its room.
      const revisionRequested = roomItems.some((one) => one.revisionRequested);
      return { ...room, revisionRequested, roomItems };
    });

    const resident = residentOf(found);
    // The counterpart of the credit at signing: without approvalRequired the points were given
    // there already.
    if (!isSentBack && found.approvalRequired) {
      world.rewards.credit(resident, 'checklists:complete');
    }
    const title = isSentBack ? 'Please look at it again' : 'Approved';
    world.push.notify(`client${found.clientId}`, { checklistId: found.id }, title, found.name);
    // Redirects to the same path, where GET shows the page with its new status. Reloading then
    // doesn't send the form again.
    return c.redirect(c.req.path);
  });

  return routes;
};
