/** The bill 417, as a register prints it. */
const CODE_IN_VIEW = 'https://register.example/order/417';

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
    mounted(view, { isCameraAllowed, screen }) {
      if (!isCameraAllowed) throw new Error('Camera permissions not granted');
      const { barcodeScannerEnabled, barcodeScannerSettings } = view.props;
      const types = barcodeScannerSettings?.barcodeTypes ?? [];
      const unknown = types.find((type) => !knownTypes.split(' ').includes(type));
      if (unknown) throw new Error(`'${unknown}' is not present in BarcodeType enum`);
      if (barcodeScannerEnabled && types.includes('qr'))
        screen.fire(view, 'topBarcodeScanned', { type: 'qr', data: CODE_IN_VIEW });
    },
  },
};
