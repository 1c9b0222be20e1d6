const SYSTEM_LEVEL = 0.4;

export function modules({ system }) {
  let level;
  return {
    ExpoBrightness: {
      getBrightnessAsync: async () => level ?? SYSTEM_LEVEL,
      async setBrightnessAsync(next) {
        if (typeof next !== 'number') throw new Error('The brightness must be a number');
        level = next;
      },
      restoreSystemBrightnessAsync:
        system === 'android'
          ? async () => {
              level = undefined;
            }
          : undefined,
      async setSystemBrightnessAsync() {
        if (system === 'android') throw new Error('WRITE_SETTINGS permission has not been granted');
      },
    },
  };
}
