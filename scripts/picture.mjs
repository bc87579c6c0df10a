// Writes a picture of a screen as a phone shows it, and says where: `npm run picture guardian "/home > Notifications"`.
// After the person of the seed (or "visitor"; "visitor-partner" for the other edition) and the screen may stand a width
// in points (or 390x2000, for what lies further down), and what the backend does to requests: "fail GET /academies*" or
// "hang GET /academies*".
import './install.mjs';
import { run } from './command.mjs';

const checked = async (line) => {
  const { succeeded, output } = await run(line);
  if (succeeded) return;
  console.error(output);
  process.exit(1);
};
await checked('node scripts/chromium.mjs');
await checked('node scripts/build.mjs phone');
await import('tsx');
await import('../e2e/phone/takePicture.ts');
