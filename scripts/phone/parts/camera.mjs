const knownTypes =
  'aztec ean13 ean8 qr pdf417 upc_e datamatrix code39 code93 itf14 codabar code128 upc_a';

export function modules(phone) {
  const answer = () => ({
    status: phone.isCameraAllowed ? 'granted' : 'undetermined',
    granted: Boolean(phone.isCameraAllowed),
    canAskAgain: true,
    expires: 'never',
  });
  return {
    ExpoCamera: {
      getCameraPermissionsAsync: async () => answer(),
      async requestCameraPermissionsAsync() {
        phone.isCameraAllowed = true;
        return answer();
      },
    },
  };
}

export const views = {
  ViewManagerAdapter_ExpoCamera: {
    props: ['facing', 'barcodeScannerEnabled', 'barcodeScannerSettings'],
    events: ['onCameraReady', 'onMountError', 'onBarcodeScanned'],
    mounted(view, { isCameraAllowed }) {
      if (!isCameraAllowed) throw new Error('Camera permissions not granted');
      const types = view.props.barcodeScannerSettings?.barcodeTypes ?? [];
      const unknown = types.find((type) => !knownTypes.split(' ').includes(type));
      if (unknown) throw new Error(`'${unknown}' is not present in BarcodeType enum`);
    },
  },
};
