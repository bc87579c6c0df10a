import { spawn } from 'node:child_process';
import { delimiter, resolve } from 'node:path';

const isWindows = process.platform === 'win32';

/** Starts a command line with the project's own tools. */
export function start(line, settings, stdio = 'inherit') {
  // Windows finds them only through its shell.
  const [command, ...args] = isWindows ? [line] : line.split(' ');
  const PATH = resolve('node_modules/.bin') + delimiter + process.env.PATH;
  const env = { ...process.env, PATH, EXPO_NO_TELEMETRY: '1', ...settings };
  return spawn(command, args, { env, shell: isWindows, stdio });
}

/** Starts the app's server. Who ends this process alone, as an editor may, means both. */
export function serve(line, settings) {
  const server = start(line, settings);
  process.on('SIGTERM', () => end(server));
  return server;
}

/** Ends a command with all that it has started, which Windows would let go on. */
export function end(child) {
  if (isWindows) start(`taskkill /pid ${child.pid} /t /f`, {}, 'ignore');
  else child.kill();
}

/** Runs it to its end, and answers whether it succeeded and all that it printed. */
export const run = (line, settings) =>
  new Promise((answer) => {
    const child = start(line, { EXPO_OFFLINE: '1', ...settings }, ['ignore', 'pipe', 'pipe']);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('close', (code) => answer({ succeeded: code === 0, output }));
  });
