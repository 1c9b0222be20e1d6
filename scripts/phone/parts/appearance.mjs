const OF_THE_SYSTEM = 'light';

export const modules = (phone) => ({
  ExpoNavigationBar: {
    async setStyle(style) {
      phone.buttons = style;
    },
  },
  Appearance: {
    getColorScheme: () => phone.look,
    setColorScheme(look) {
      phone.look = look === 'unspecified' ? OF_THE_SYSTEM : look;
      phone.emit('appearanceChanged', { colorScheme: phone.look });
    },
  },
});
