import { startServer } from '../sandbox/main.ts';
import { buildWeb } from './buildWeb.ts';
import { getPort } from './port.ts';
import { fail } from './setUp.mjs';
import { welcome } from './welcome.ts';

/** The bundler's own words for what is wrong, without its stack. */
const reasonOf = ({ message }: Error) =>
  /Bundling failed.*\n\s*(?:ERROR\s+)?(.+)/.exec(message)?.[1] ??
  /^.*error.*$/im.exec(message)?.[0] ??
  message;

const port = await getPort();
const onBuild = () => console.log('Building the app. This takes a minute.');
const web = await buildWeb({ onBuild }).catch((error) =>
  fail(`The app could not be built: ${reasonOf(error)}`),
);
await startServer({ port, web });
welcome(port);
