import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL?: string };
}

const address = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;

/** Host and port of the machine that serves the app's code during development. What people install has its code in it. */
export const developmentHost = /^https?:\/\/([^/]+)/.exec(address ?? '')?.[1];
