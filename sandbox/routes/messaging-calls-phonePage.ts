/*
 * Builds the page of the residents' telephone as one piece of HTML with its style and script
 * inside. The server fills in only the residents to choose from; everything else comes from the
 * script, which asks for the state of the chosen resident and draws it. Buttons and forms post an
 * action and draw the state that comes back. The ids in the markup tie the three parts together,
 * so a change to one of them has to be made in the script and the style as well.
 */
import { html } from 'hono/html';
import type { DemoAccount } from '../data/accounts.ts';

/**
 * `draw` runs every second and adds only the texts beyond those already listed: with 3 items on
 * the page and 5 texts in the state, `slice(3)` adds the last 2. This relies on the list only
 * growing at its end, and it is why choosing another resident empties it first. Texts are set
 * through `textContent`, so markup in them stays plain text. An empty field is still sent for
 * 'speak', which leaves a voicemail without words, but not for 'text'. A refused action shows its
 * message only until the next look draws over it.
 */
const script = html`<script>
  const $ = (id) => document.getElementById(id);
  const who = $('who');
  const show = (id, isShown) => ($(id).hidden = !isShown);
  const act = async (action, text) => {
    const answer = await fetch('/sandbox/phone/' + who.value + '/' + action, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ text }),
    });
    const state = await answer.json();
    if (answer.ok) draw(state);
    else $('status').textContent = state.message;
  };
  const STATUS = {
    'ringing Outbound': 'Maintenance is calling …',
    'ringing Inbound': 'Calling the maintenance line …',
    'connected Outbound': 'Talking to maintenance',
    'connected Inbound': 'Talking to maintenance',
  };

  function draw({ call, hearsTone, isOff, texts }) {
    $('status').textContent = call
      ? STATUS[call.state + ' ' + call.direction]
      : hearsTone
        ? 'Nobody is available. Please leave a message after the tone.'
        : '';
    show('answer', call?.state === 'ringing' && call.direction === 'Outbound');
    show('hangUp', call);
    show('call', !call && !hearsTone);
    show('voicemail', hearsTone);
    $('off').checked = isOff;
    const last = $('texts').childElementCount;
    texts.slice(last).forEach(({ text, isOwn }) => {
      const item = document.createElement('li');
      item.textContent = text;
      item.className = isOwn ? 'own' : '';
      $('texts').append(item);
      item.scrollIntoView({ block: 'nearest' });
    });
  }
  const look = async () => draw(await (await fetch('/sandbox/phone/' + who.value)).json());
  who.onchange = () => {
    $('texts').replaceChildren();
    look();
  };
  for (const id of ['call', 'answer', 'hangUp']) $(id).onclick = () => act(id);
  $('off').onchange = ({ target }) => act(target.checked ? 'switchOff' : 'switchOn');
  for (const [form, action] of [
    ['voicemail', 'speak'],
    ['sms', 'text'],
  ]) {
    $(form).onsubmit = (event) => {
      event.preventDefault();
      const field = event.target.elements.text;
      if (field.value.trim() || action === 'speak') act(action, field.value);
      field.value = '';
    };
  }
  look();
  setInterval(look, 1000);
</script>`;

/**
 * `input[name]` leaves out the checkbox, which has no name and would otherwise be stretched to the
 * full width. The rules for `#hangUp` and `#answer` outrank the one for `button`, whatever their
 * order. The class `own` is given by the script to the resident's own texts and moves them to the
 * right. Being made with `html`, this block and the script go into the page as they are, while
 * plain values such as the residents' names are escaped there.
 */
const style = html`<style>
  body {
    max-width: 390px;
    margin: 0 auto;
    padding: 16px;
    font: 16px/1.5 system-ui;
    color: #282828;
    background: #f6f5f5;
  }
  h1 {
    font-size: 24px;
  }
  select,
  button,
  input[name] {
    box-sizing: border-box;
    width: 100%;
    min-height: 44px;
    margin: 4px 0;
    padding: 0 12px;
    border: 1px solid #c9c8c8;
    border-radius: 8px;
    font: inherit;
    background: #fff;
  }
  button {
    border: 0;
    color: #fff;
    background: #14255b;
  }
  #hangUp {
    background: #ce2c21;
  }
  #answer {
    background: #436b5a;
  }
  #status {
    min-height: 48px;
    margin: 12px 0;
    font-weight: 600;
  }
  ul {
    max-height: 260px;
    overflow: auto;
    padding: 0;
    list-style: none;
  }
  li {
    width: fit-content;
    max-width: 80%;
    margin: 6px 0;
    padding: 6px 12px;
    border-radius: 12px;
    background: #e1e0e0;
  }
  .own {
    margin-left: auto;
    background: #dce6e2;
  }
  [hidden] {
    display: none;
  }
</style>`;

/** Looks for what has happened once a second. */
export const phonePage = (residents: DemoAccount[]) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>The residents’ telephone</title>
        ${style}
      </head>
      <body>
        <h1>The residents’ telephone</h1>
        <label
          >Whose telephone
          <select id="who">
            ${residents.map(
              ({ id, firstName, lastName, record }) =>
                html`<option value="${id}">${firstName} ${lastName}, #${record.apartment}</option>`,
            )}
          </select>
        </label>
        <p id="status" role="status"></p>
        <button id="call">Call the maintenance line</button>
        <button id="answer" hidden>Answer</button>
        <button id="hangUp" hidden>Hang up</button>
        <form id="voicemail" hidden>
          <input name="text" aria-label="What you say" placeholder="Water is coming through …" />
          <button>Say it and hang up</button>
        </form>
        <h2>Text messages</h2>
        <ul id="texts"></ul>
        <form id="sms">
          <input name="text" aria-label="Text message" placeholder="Text message" />
          <button>Send</button>
        </form>
        <label><input type="checkbox" id="off" /> Switched off: text messages fail</label>
        ${script}
      </body>
    </html>`;
