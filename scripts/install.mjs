// Installs the packages, unless those of the lock file are there already. Runs first on a fresh clone, so it has Node's
// own modules alone.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const packagesIn = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

function isInstalled() {
  const installed = packagesIn('node_modules/.package-lock.json');
  return Object.entries(packagesIn('package-lock.json')).every(([path, { version, optional }]) => {
    const isProject = path === '';
    const isForOtherSystem = optional && !installed[path];
    return isProject || isForOtherSystem || installed[path]?.version === version;
  });
}

if (!isInstalled()) {
  console.log('Installing the packages…');
  const { status } = spawnSync('npm ci --loglevel=error', { shell: true, stdio: ['ignore', 'inherit', 'inherit'] });
  if (status !== 0) {
    console.error('The packages could not be installed; the reason stands above.');
    process.exit(1);
  }
}
