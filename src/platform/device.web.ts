/*
 * Gives a fixed version; the simulated phone decides whether it counts as physical.
 */
import { phone } from './simulatedPhone';

export const osVersion = 'Browser';

export const isPhysicalDevice = () => phone.isPhysicalDevice;
