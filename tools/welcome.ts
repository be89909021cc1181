import { accounts } from '../sandbox/data/accounts.ts';

export function welcome(port: number) {
  const demo = accounts()
    .filter(({ password }) => password)
    .map(({ role, email, isDeactivated }) => {
      const note = isDeactivated ? ' (deactivated)' : '';
      return `  ${role.padEnd(16)}${email}${note}`;
    });
  console.log(`
The app runs at http://localhost:${port}

Demo accounts, each with the password Welcome1:
${demo.join('\n')}

E-mails, text messages and the codes to sign up with: http://localhost:${port}/sandbox/inbox

Stop it with Ctrl+C.`);
}
