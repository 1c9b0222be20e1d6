export function modules({ system }) {
  const isIOS = system === 'ios';
  let mayUseCamera = false;

  function pick({ mediaTypes, base64 }, file) {
    if (!Array.isArray(mediaTypes)) throw new Error("Cannot cast field 'mediaTypes' to a list");
    const photo = { uri: 'file:///cache/photo', width: 3024, height: 4032, type: 'image', ...file };
    return { canceled: false, assets: [{ ...photo, base64: base64 ? '/9j/' : null }] };
  }

  return {
    PermissionsAndroid: isIOS
      ? null
      : {
          checkPermission: async (name) => name.endsWith('CAMERA') && mayUseCamera,
          async requestMultiplePermissions(names) {
            mayUseCamera ||= names.some((name) => name.endsWith('CAMERA'));
            const answer = (name) => (name.endsWith('CAMERA') ? 'granted' : 'never_ask_again');
            return Object.fromEntries(names.map((name) => [name, answer(name)]));
          },
        },
    ExponentImagePicker: {
      getCameraPermissionsAsync: async () => ({ granted: mayUseCamera }),
      async requestCameraPermissionsAsync() {
        mayUseCamera = true;
        return { granted: true };
      },
      async launchCameraAsync(options) {
        if (isIOS && !mayUseCamera) throw new Error('Missing camera or camera roll permission');
        return pick(options, { mimeType: 'image/jpeg', fileName: isIOS ? null : 'taken.jpeg' });
      },
      launchImageLibraryAsync: async (options) =>
        pick(options, { mimeType: 'image/heic', fileName: 'IMG_0417.heic' }),
    },
  };
}
