/*
 * Tells the system's version and whether this is real hardware.
 */
import * as Device from 'expo-device';
import { Platform } from 'react-native';

/** Android's API level. */
export const osVersion = String(Platform.Version);

export const isPhysicalDevice = () => Device.isDevice;
