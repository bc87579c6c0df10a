import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

const viewAnyDocument = {
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': 'content', 'android:mimeType': '*/*' } }],
};

/** Android hides other apps from an app that doesn't name what it wants of them; then no document could be opened. */
const withDocumentViewers: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const queries = android.modResults.manifest.queries[0]!;
    queries.intent = [...(queries.intent ?? []), viewAnyDocument];
    return android;
  });

export default withDocumentViewers;
