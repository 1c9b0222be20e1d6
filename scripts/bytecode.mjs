import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { root } from './tools.mjs';

const program = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
}[process.platform];
const compiler = `${root}node_modules/hermes-compiler/hermesc/${program}`;

/** Compiles each bundle of an export as a native build does; says whether all have compiled. */
export async function compileBytecode(folder) {
  const { fileMetadata } = JSON.parse(readFileSync(`${root}${folder}/metadata.json`, 'utf8'));
  const files = Object.values(fileMetadata).map(({ bundle }) => `${root}${folder}/${bundle}`);
  return (await Promise.all(files.map(compile))).every(Boolean);
}

async function compile(file) {
  const bytecode = file.replace(/\.js$/, '.hbc');
  try {
    await promisify(execFile)(compiler, ['-emit-binary', '-O', '-w', '-out', bytecode, file]);
    return true;
  } catch (error) {
    console.error(error.message);
    return false;
  }
}
