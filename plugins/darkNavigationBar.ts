import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

/**
 * Under an app that reaches to the screen's edges, Android shades the bar with the three buttons. It decides on the shade
 * before it knows that the app is always dark: on a phone that is set to light, the bar would be white.
 */
const withDarkNavigationBar: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    android.modResults = AndroidConfig.Styles.assignStylesValue(android.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:enforceNavigationBarContrast',
      value: 'false',
      targetApi: '29',
    });
    return android;
  });

export default withDarkNavigationBar;
