import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

const items = [
  // The caret and the handles of a selection, and the buttons of the system's dialogs.
  { name: 'colorAccent', value: '#4EFF12' },
  { name: 'android:textColorHighlight', value: '#664EFF12' },
  // Under an app that reaches to the screen's edges, Android shades the bar with the three buttons. It decides on the
  // shade before it knows that the app is always dark: on a phone that is set to light, the bar would be white.
  { name: 'android:enforceNavigationBarContrast', value: 'false', targetApi: '29' },
];

/** What Android itself draws in the app. */
const withAppTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const item of items) {
      android.modResults = AndroidConfig.Styles.assignStylesValue(android.modResults, { add: true, parent, ...item });
    }
    return android;
  });

export default withAppTheme;
