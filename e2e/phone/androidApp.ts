import { readdirSync, readFileSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';

import { type AppVariant } from '@/core/buildConfig';

import { type Box, createLayout } from './layout';
import { expoModules, offeredModules, type PhoneState, reactModules } from './nativeModules';
import { networkModules } from './network';
import { createRenderer, type Node } from './renderer';

/**
 * The app as a phone runs it: the Android bundle of React Native's and the app's real code, on stand-ins for the native
 * side. Its tree is laid out by the toolkit's own rules, which are stricter than a browser's.
 */

// It is where the academies are.
process.env.TZ = 'Asia/Kolkata';

// These save a sixth of the processor time. Each start of the app compiles its code anew, which only pays for what runs
// very often; and threads that clear so little memory together mostly wait for each other. Only Node 20 has the first.
if (process.version.startsWith('v20.')) setFlagsFromString('--interrupt-budget=400000');
setFlagsFromString('--no-parallel-scavenge');

/** Each look at a global of another world takes long. What the app reads most often, it has as constants. */
const frequent = ['__DEV__', 'Array', 'Boolean', 'Error', 'Math', 'Object', 'process', 'Set', 'String', 'Symbol'];

/** What `scripts/build.mjs` has written to a folder of `dist`. */
function load(name: string) {
  const place = `dist/${name}`;
  const folder = `${place}/_expo/static/js/android`;
  const file = `${folder}/${readdirSync(folder)[0]}`;
  const script = readFileSync(file, 'utf8').replace('\n', ` { const { ${frequent.join()} } = globalThis;\n`);
  return {
    bundle: new vm.Script(`${script}\n}`, { filename: file }),
    appConfig: JSON.parse(readFileSync(`${place}/config.json`, 'utf8')) as Record<string, unknown>,
  };
}

/** The phone's own bars, which lie over the app. */
export const insets = { top: 32, right: 0, bottom: 24, left: 0 };

const offers = offeredModules();
const loaded: Record<string, ReturnType<typeof load>> = {};

type Options = {
  edition: AppVariant;
  /** What people install asks the backend of its own settings. */
  build?: 'phone' | 'release';
  api?: string;
  link?: string;
  secureStore?: Map<string, string>;
  width?: number;
  height?: number;
};

export async function startAndroidApp({
  edition,
  build = 'phone',
  api,
  link,
  secureStore = new Map(),
  width = 390,
  height = 844,
}: Options) {
  const { bundle, appConfig } = (loaded[`${build}-${edition}`] ??= load(`${build}-${edition}`));
  const complaints: string[] = [];
  const complain = (text: unknown) => void complaints.push(String(text));
  const state: PhoneState = {
    width,
    height,
    insets,
    link,
    secureStore,
    complain,
    deeds: [],
    dialog: new Map(),
    appConfig: {
      ...appConfig,
      extra: { ...(appConfig.extra as object), ...(api && { apiUrl: api, mapTileUrl: `${api}/map` }) },
    } as PhoneState['appConfig'],
  };

  const layout = await createLayout({ width, height }, insets);
  let boxes: Box[] = [];
  let inSight: Box[] | undefined;
  let isPlanned = false;
  let changes = 0;
  const renderer = createRenderer(() => {
    changes += 1;
    if (!isPlanned) setTimeout(settle, 0);
    isPlanned = true;
  }, layout.restyle);

  /** Places everything, and tells those who asked for it. */
  function settle() {
    isPlanned = false;
    boxes = layout.place(renderer.roots);
    inSight = undefined;
    for (const { node, x, y, width: across, height: down } of boxes.flatMap(renderer.place)) {
      const frame = { x, y, width: across, height: down };
      if (node.props.onLayout) renderer.send(node, 'topLayout', { layout: frame });
      if (node.view === 'RNCSafeAreaProvider') renderer.send(node, 'topInsetsChange', { insets, frame });
    }
  }

  const world = createWorld(state, renderer);
  bundle.runInContext(world.context);
  vm.runInContext(
    "RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true })",
    world.context,
  );

  /** The boxes of the screen on top, or of the dialog over it, without what is out of sight. */
  const shown = () => (inSight ??= findShown());
  function findShown() {
    const stack = firstIn(boxes, ({ node }) => node.view === 'RNSScreenStack');
    const top = stack?.children.findLast((box) => box.node.view === 'RNSScreen' && isInSight(box));
    const all = boxesIn(top ? [top] : boxes, isInSight);
    const dialog = all.findLast(({ node }) => node.view === 'RCTModalHostView');
    return dialog ? boxesIn([dialog], isInSight) : all;
  }
  const texts = () => shown().flatMap(({ node, lines }) => (lines ? [textOf(node)] : []));

  async function until<Answer>(look: () => Answer, what: string) {
    for (let turn = 0; turn < 450; turn += 1) {
      const answer = look();
      if (answer) return answer;
      await pause(20);
    }
    throw new Error([`There is no ${what} among: ${texts().join(' | ')}`, ...complaints].join('\n'));
  }
  /**
   * Ends when the app waits for nothing but the user, or when nothing has changed for a while, as some motions never end.
   * That while is counted in turns: other apps may keep this one from moving.
   */
  const quiet = async () => {
    let known = changes;
    for (let turn = 0, calm = 0; turn < 500 && calm < 40; turn += 1, calm += 1) {
      await pause(10);
      if (changes !== known) calm = 0;
      else if (!isPlanned && !world.isExpecting()) return;
      known = changes;
    }
  };
  /** What is pressed by a label: the innermost control that has it, or holds the text. */
  const control = (label: string) => {
    const all = shown();
    const isNamed = ({ node, lines }: Box) =>
      node.props.accessibilityLabel === label || (lines && textOf(node).trim() === label);
    const target = all.findLast(isNamed);
    return target && all.findLast(({ node }) => node.props.accessible && contains(node, target.node));
  };

  return {
    ...world,
    complaints,
    deeds: state.deeds,
    secureStore,
    texts,
    shown,
    quiet,
    boxes: () => boxes,
    sees: (text: string) => until(() => texts().includes(text), `"${text}"`),
    seesNo: (text: string) => until(() => !texts().includes(text), `end of "${text}"`),
    press: async (label: string) => {
      const answer = state.dialog.get(label);
      if (answer) {
        state.dialog.clear();
        answer();
      } else {
        const { node } = await until(() => control(label), `"${label}" to press`);
        renderer.send(node, 'topClick');
      }
      await quiet();
    },
    /** By a hasty finger: the second press hits what stands there by then, or still the old control. */
    pressTwice: async (label: string) => {
      const { node } = await until(() => control(label), `"${label}" to press`);
      renderer.send(node, 'topClick');
      await pause(120);
      renderer.send(control(label)?.node ?? node, 'topClick');
      await quiet();
    },
    fill: async (label: string, text: string) => {
      const isField = ({ node }: Box) => node.view === 'AndroidTextInput' && node.props.accessibilityLabel === label;
      const { node } = await until(() => shown().find(isField), `field "${label}"`);
      renderer.send(node, 'topChange', { text, eventCount: 1 });
      await pause(30);
    },
    /** The phone's back action, which a dialog takes for itself. */
    back: async () => {
      const { node } = shown()[0]!;
      if (node.view === 'RCTModalHostView') renderer.send(node, 'topRequestClose');
      else world.emit('hardwareBackPress');
      await quiet();
    },
    /** Follows a link from outside of the app. */
    open: async (address: string) => {
      world.emit('url', { url: `${String(appConfig.scheme)}:/${address}` });
      await quiet();
    },
    /** The keyboard covers the lowest part of the screen, the phone's own bar included. */
    keyboard: async (covered: number) => {
      const place = { screenX: 0, screenY: height - covered, width, height: Math.max(0, covered - insets.bottom) };
      world.emit(covered ? 'keyboardDidShow' : 'keyboardDidHide', {
        duration: 0,
        easing: 'keyboard',
        endCoordinates: place,
      });
      await quiet();
    },
  };
}

export type AndroidApp = Awaited<ReturnType<typeof startAndroidApp>>;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

export const isInSight = ({ node }: Box) => node.props.display !== 'none' && node.props.activityState !== 0;

/** Boxes that meet a condition, and those in them that do, each before what is in it. */
export function boxesIn(boxes: Box[], condition: (box: Box) => boolean, found: Box[] = []) {
  for (const box of boxes.filter(condition)) {
    found.push(box);
    boxesIn(box.children, condition, found);
  }
  return found;
}
function firstIn(boxes: Box[], condition: (box: Box) => boolean): Box | undefined {
  for (const box of boxes) {
    const found = condition(box) ? box : firstIn(box.children, condition);
    if (found) return found;
  }
  return undefined;
}

export const textOf = (node: Node): string => node.props.text ?? node.children.map(textOf).join('');
const contains = (node: Node, wanted: Node): boolean =>
  node === wanted || node.children.some((child) => contains(child, wanted));

/** The globals that a phone offers to the bundle. */
function createWorld(state: PhoneState, { manager, dom }: ReturnType<typeof createRenderer>) {
  const callable = new Map<string, () => { emit: (event: string, body?: unknown) => void }>();
  const guarded =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      try {
        act(...args);
      } catch (error) {
        state.complain(error instanceof Error || (error as Error)?.stack ? (error as Error).stack! : String(error));
      }
    };
  const timers = createTimers(guarded);

  const emit = (event: string, body?: unknown) => callable.get('RCTDeviceEventEmitter')!().emit(event, body);
  const { isWaiting, ...network } = networkModules(emit);
  const modules = { ...reactModules(state, timers), ...network, NativeDOMCxx: dom } as Record<string, unknown>;
  const context = vm.createContext({
    // Nobody inspects the app: React would keep account of each step.
    console: { createTask: undefined, timeStamp: undefined },
    performance: { now: Date.now },
    __REACT_DEVTOOLS_GLOBAL_HOOK__: {
      supportsFiber: true,
      renderers: new Map(),
      inject: () => undefined,
      onCommitFiberRoot: () => undefined,
    },
    btoa,
    atob,
    TextEncoder,
    setTimeout: timers.once,
    setInterval: timers.often,
    clearTimeout: timers.stop,
    clearInterval: timers.stop,
    requestAnimationFrame: (act: (now: number) => void) => timers.once(() => act(Date.now()), 16),
    cancelAnimationFrame: timers.stop,
    nativeLoggingHook: (message: string, level: number) => level >= 2 && state.complain(message),
    nativeFabricUIManager: manager,
    __turboModuleProxy: (name: string) => modules[name] ?? null,
    nativeModuleProxy: modules,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, factory: never) => callable.set(name, factory),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    HermesInternal: {
      getRuntimeProperties: () => ({}),
      hasPromise: () => true,
      enablePromiseRejectionTracker: () => undefined,
    },
  });
  vm.runInContext('globalThis.global = globalThis.window = globalThis.self = globalThis', context);
  // React takes the stack of each element. So much of it is enough to find the place of an error.
  vm.runInContext('Error.stackTraceLimit = 3', context);
  const expoGlobal = vm.runInContext(expoClasses, context) as ExpoGlobal;
  const replies: Record<string, object> = expoModules(state);
  for (const name of new Set([...Object.keys(offers), ...Object.keys(replies)])) {
    const silent = (offers[name]?.functions ?? []).map(([method, isAsync]) => [
      method,
      isAsync ? async () => null : () => null,
    ]);
    const own = { ...Object.fromEntries(silent), ...replies[name], ViewPrototypes: {}, __expo_module_name__: name };
    expoGlobal.modules[name] = Object.assign(new expoGlobal.NativeModule(), own);
  }
  expoGlobal.getViewConfig = (name) => ({
    validAttributes: Object.fromEntries((offers[name]?.props ?? []).map((prop) => [prop, true])),
    directEventTypes: {},
  });
  context.expo = expoGlobal;

  return {
    context,
    expoModules: expoGlobal.modules,
    emit,
    /** Whether an answer is on its way, or a clock about to wake the app. */
    isExpecting: () => isWaiting() || timers.isSoon(400),
    stop: timers.stopAll,
  };
}

type Act = (...args: unknown[]) => void;

/** The clocks that wake the app. */
function createTimers(guarded: (act: Act) => Act) {
  let count = 0;
  const running = new Map<number, { timer: NodeJS.Timeout; due: number }>();
  const stop = (id: number) => {
    clearTimeout(running.get(id)?.timer);
    running.delete(id);
  };
  return {
    stop,
    stopAll: () => [...running.keys()].forEach(stop),
    once: (act: Act, ms = 0, ...args: unknown[]) => {
      const id = (count += 1);
      const wake = () => {
        running.delete(id);
        guarded(act)(...args);
      };
      running.set(id, { timer: setTimeout(wake, ms), due: performance.now() + ms });
      return id;
    },
    often: (act: Act, ms?: number, ...args: unknown[]) => {
      count += 1;
      running.set(count, { timer: setInterval(guarded(act), ms, ...args), due: Infinity });
      return count;
    },
    /** Whether one that wakes it once does so within this many ms. */
    isSoon: (ms: number) => [...running.values()].some(({ due }) => due < performance.now() + ms),
  };
}

type Emitter = { emit: (event: string, ...args: unknown[]) => void };
type ExpoGlobal = {
  NativeModule: new () => Emitter;
  SharedObject: new () => Emitter;
  modules: Record<string, Emitter>;
  getViewConfig?: (name: string) => object;
};

/** They have to be of the bundle's own world. */
const expoClasses = `(() => {
  class EventEmitter {
    #listeners = new Map();
    addListener(name, listener) {
      const listeners = this.#listeners.get(name) ?? new Set();
      this.#listeners.set(name, listeners.add(listener));
      return { remove: () => listeners.delete(listener) };
    }
    removeListener(name, listener) { this.#listeners.get(name)?.delete(listener); }
    removeAllListeners(name) { this.#listeners.delete(name); }
    listenerCount(name) { return this.#listeners.get(name)?.size ?? 0; }
    emit(name, ...args) { for (const listener of [...(this.#listeners.get(name) ?? [])]) listener(...args); }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  return { EventEmitter, NativeModule, SharedObject, SharedRef, modules: {} };
})()`;
