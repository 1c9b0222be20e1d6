// Takes one measure in a process of its own, so that none meets the store or the garbage of another.
import type { Measure } from './measure';

async function main() {
  const [name, scale = ''] = process.argv.slice(2);
  const { measure }: { measure: Measure } = require(`./measures/${name}`);
  const figures = await measure(JSON.parse(scale));
  process.send?.(figures, () => process.exit());
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
