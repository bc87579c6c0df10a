import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** Read when the build runs, so that no password is written down. */
const signing = `
if (System.getenv('SIGNING_KEY_FILE')) {
    android {
        signingConfigs {
            release {
                storeFile rootDir.parentFile.toPath().resolve(System.getenv('SIGNING_KEY_FILE')).toFile()
                storePassword System.getenv('SIGNING_KEY_PASSWORD')
                keyAlias System.getenv('SIGNING_KEY_ALIAS')
                keyPassword System.getenv('SIGNING_KEY_PASSWORD')
            }
        }
        buildTypes {
            release {
                signingConfig signingConfigs.release
            }
        }
    }
}
`;

/** Release builds would otherwise bear the key that everybody has, which proves nothing about who has made them. */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (android) => {
    android.modResults.contents += signing;
    return android;
  });

export default withReleaseSigning;
