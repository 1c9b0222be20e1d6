type Content = (Node | string)[];

export function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
  content: Content = [],
): HTMLElementTagNameMap[Tag] {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...content);
  return made;
}

export const button = (label: string, onclick: () => void) =>
  element('button', { type: 'button', onclick }, [label]);

export const row = (content: Content) => element('div', { className: 'row' }, content);

/** A line of text with the button that sends it. */
export function textForm(name: string, text: string, action: string, send: (text: string) => void) {
  const input = element('input', { ariaLabel: name, value: text, spellcheck: false });
  const form = element('form', { className: 'row' }, [input, element('button', {}, [action])]);
  form.onsubmit = (event) => {
    event.preventDefault();
    send(input.value);
  };
  return { form, input };
}

/** Buttons of which one is pressed at a time. */
export function choice<Option extends { label: string }>(
  name: string,
  options: Option[],
  onChoose: (option: Option) => void,
) {
  const buttons = options.map((option) => button(option.label, () => onChoose(option)));
  return {
    view: element('div', { className: 'choice', role: 'group', ariaLabel: name }, buttons),
    show(chosen: Option | undefined) {
      for (const [index, one] of buttons.entries())
        one.ariaPressed = String(options[index] === chosen);
    },
  };
}

/** The line of a panel that tells what its last press did. */
export function outcomeLine(hint = '') {
  const view = element('p', { className: 'outcome', role: 'status' }, [hint]);
  const tell = (text: string) => {
    view.textContent = text;
    // The same words again are news too.
    view.animate({ color: ['var(--news)', 'var(--news)', 'var(--quiet)'] }, 2500);
  };
  return {
    view,
    tell,
    /** Tells how work with the backend has ended, also when it failed. */
    report: (work: Promise<string>) =>
      work.then(tell, ({ message }: Error) => tell(`The backend didn’t do it: ${message}`)),
  };
}

export const panel = (title: string, content: Content) =>
  element('section', {}, [element('h2', {}, [title]), ...content]);

/** Groups of panels by their titles, of which one shows at a time. */
export function tabs(groups: Record<string, Content>): Content {
  const pages = Object.entries(groups).map(([label, content]) => ({
    label,
    view: element('div', { className: 'tabPage' }, content),
  }));
  const titles = choice('What to steer', pages, show);
  function show(chosen: (typeof pages)[number] | undefined) {
    titles.show(chosen);
    for (const page of pages) page.view.hidden = page !== chosen;
  }
  show(pages[0]);
  return [titles.view, ...pages.map(({ view }) => view)];
}
