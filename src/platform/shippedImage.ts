import { Asset } from 'expo-asset';

import { readAsBase64 } from './files';

/** The content of a picture that belongs to the app; `image` is what `require` answers for it. */
export async function readShippedImage(image: number) {
  const { localUri } = await Asset.fromModule(image).downloadAsync();
  return readAsBase64(localUri!);
}
