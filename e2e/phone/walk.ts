import type { Platform } from './native/describe.ts';
import { Phone } from './phone.ts';
import { preparePhone } from './prepare.ts';

const [who, ...steps] = process.argv.slice(2);
if (!who) {
  console.log(`npm run phone -- E-MAIL STEPS

Signs in on a phone without a screen, walks as the steps say, and prints what is to be seen. "ios" as
the first word makes it an iPhone.

  npm run phone -- resident@example.com "press Menu" "press Packages"
  npm run phone -- ios staff@example.com "ring +13125550101" "press Accept"

A step is a command and what it takes, divided by "=": "type Message=Hello", "drag Signature=120=30".
The commands stand in e2e/phone/device, as "commands.press".`);
  process.exit(1);
}
const platform: Platform = who === 'ios' ? 'ios' : 'android';
const email = who === platform ? String(steps.shift()) : who;

await preparePhone(platform);
const phone = new Phone(platform);
phone.onLog = (level, text) => console.log(`${level}: ${text}`);
phone.onFault = ({ kind, text, stack }) => console.log(`✗ ${kind}: ${text}\n${stack}`);

const show = async () => {
  await phone.pause(1500);
  console.log(`${await phone.read()}\n`);
};
await phone.start();
await phone.signIn(email);
await show();
for (const step of steps) {
  const [, what, rest] = /^(\w+) ?([\s\S]*)$/.exec(step) ?? ['', step, ''];
  console.log(`› ${step}`);
  const words = rest
    ? rest.split('=').map((word) => (/^-?\d+$/.test(word) ? Number(word) : word))
    : [];
  const answer = await phone.ask(what, ...words).catch(({ message }: Error) => {
    process.exitCode = 1;
    return `✗ ${message}`;
  });
  if (answer !== undefined) console.log(answer);
  await show();
}
for (const { kind, text } of phone.notes) console.log(`${kind}: ${text}`);
process.exit();
