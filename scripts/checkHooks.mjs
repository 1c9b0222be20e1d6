// The linter knows a hook by "use", but some of ours have other names: `getBrand` after an early return
// would pass, and crash. So it reads a copy of the code in which they are named like any other hook.
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { root, run } from './tools.mjs';

const RULE = 'lint/correctness/useHookAtTopLevel';

const files = readdirSync(`${root}src`, { recursive: true })
  .filter((path) => /(?<!\.test)\.tsx?$/.test(path))
  .map((path) => ({
    path: join('src', path),
    code: readFileSync(join(root, 'src', path), 'utf8'),
  }));

const isCalledIn = (code, names) =>
  /(?<![.\w])use[A-Z]\w*[(<]/.test(code) ||
  [...code.matchAll(/(?<![.\w])\w+(?=\()/g)].some(([name]) => names.has(name));

/** The functions that call a hook, or one another of these. */
function findHooks() {
  const functions = files.flatMap(({ code }) =>
    code
      .split(/^(?:export )?(?:const|function) (?=\w)/m)
      .flatMap((part) => (/^(?:get|apply)[A-Z]\w*/.test(part) ? [part.match(/^(\w+)(.*)/s)] : [])),
  );
  const hooks = new Set();
  let known;
  do {
    known = hooks.size;
    for (const [, name, code] of functions) if (isCalledIn(code, hooks)) hooks.add(name);
  } while (hooks.size > known);
  return hooks;
}

const hooks = findHooks();
const copy = mkdtempSync(join(tmpdir(), 'hooks-'));
writeFileSync(join(copy, 'biome.json'), '{}');
for (const { path, code } of files) {
  const renamed = code.replace(/(?<![.\w])(get|apply)([A-Z]\w*)/g, (name, _, rest) =>
    hooks.has(name) ? `use${rest}` : name,
  );
  if (renamed === code) continue;
  mkdirSync(dirname(join(copy, path)), { recursive: true });
  writeFileSync(join(copy, path), renamed.replaceAll(`biome-ignore-all ${RULE}`, ''));
}

const isSound = await run('biome', ['lint', `--only=${RULE.slice(5)}`, 'src'], { cwd: copy });
rmSync(copy, { recursive: true });
if (!isSound) {
  console.error(`Above, these are named "use…": ${[...hooks].join(', ')}`);
  process.exitCode = 1;
}
