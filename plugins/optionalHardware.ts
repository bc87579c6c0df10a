import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const hardware = ['camera', 'camera.autofocus', 'location', 'location.gps', 'location.network', 'screen.portrait'];

/** Whoever asks for the camera, the position or an upright screen also demands the hardware, unless it can do without. */
const withOptionalHardware: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    android.modResults.manifest['uses-feature'] = hardware.map((name) => ({
      $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
    }));
    return android;
  });

export default withOptionalHardware;
