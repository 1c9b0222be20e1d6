import type { SystemAlert } from './systemAlert.types';

const looks = {
  dialog: `width: 270px; padding: 0; border: 0; border-radius: 14px; color-scheme: light dark;
    background: light-dark(#F2F2F2, #2C2C2E); font: 14px/1.35 system-ui, sans-serif;
    text-align: center; overflow-wrap: anywhere; box-shadow: 0 0 0 100vmax rgb(0 0 0 / 0.45)`,
  h2: 'margin: 20px 16px 6px; font-size: 17px; font-weight: 600',
  p: 'margin: 0 16px 20px',
  button: `display: block; width: 100%; height: 46px; border: 0; border-radius: 0; background: none;
    border-top: 1px solid rgb(128 128 128 / 0.3); color: light-dark(#0062CC, #64B1FF);
    font: 17px system-ui, sans-serif; outline-offset: -4px; cursor: pointer`,
};

function element<Tag extends keyof typeof looks>(tag: Tag, text = '') {
  const made = document.createElement(tag);
  made.style.cssText = looks[tag];
  made.textContent = text;
  return made;
}

/** The browser's own `alert` has no buttons to choose from. This needs nothing of the app either. */
export const systemAlert: SystemAlert = (title, message, buttons = [{ text: 'OK' }]) => {
  const dialog = element('dialog');
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title;
  dialog.append(element('h2', title), element('p', message));
  for (const { text, onPress } of buttons) {
    const button = dialog.appendChild(element('button', text));
    button.onclick = () => {
      dialog.close();
      dialog.remove();
      onPress?.();
    };
  }
  // The Escape key would close it, and go back in the app behind it.
  dialog.onkeydown = (event) => {
    event.stopPropagation();
    if (event.key === 'Escape') event.preventDefault();
  };
  document.body.append(dialog);
  dialog.showModal();
};
