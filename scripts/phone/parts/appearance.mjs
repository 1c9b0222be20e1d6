const OF_THE_SYSTEM = 'light';

export const modules = (phone) => ({
  Appearance: {
    getColorScheme: () => phone.look,
    setColorScheme(look) {
      phone.look = look === 'unspecified' ? OF_THE_SYSTEM : look;
      phone.emit('appearanceChanged', { colorScheme: phone.look });
    },
  },
});
