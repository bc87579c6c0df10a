import * as Device from 'expo-device';

export const osVersion = Device.osVersion ?? '';

export const isPhysicalDevice = () => Device.isDevice;
