import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const root = join(__dirname, '..');

test('phones can start what `expo prebuild` writes', () => {
  const folder = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    // In the project itself the command would clear android/ and ios/.
    for (const file of ['package.json', 'app.json']) cpSync(join(root, file), join(folder, file));
    for (const name of ['assets', 'scripts', 'node_modules'])
      symlinkSync(join(root, name), join(folder, name));
    // The command leaves files of its own in the folder for temporary ones.
    const temporary = join(folder, 'temporary');
    mkdirSync(temporary);
    execFileSync(join(root, 'node_modules/.bin/expo'), ['prebuild', folder, '--no-install'], {
      env: { ...process.env, EXPO_OFFLINE: '1', CI: '1', TMPDIR: temporary },
      stdio: 'pipe',
    });
    const read = (path: string) => readFileSync(join(folder, path), 'utf8');

    // Without scenes, iOS ends the app at its start.
    const info = read('ios/Quorlen/Info.plist');
    expect(info).toMatch(/<key>UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate</);
    expect(info).toMatch(/<key>UIViewControllerBasedStatusBarAppearance<\/key>\s*<true\/>/);
    expect(read('android/app/src/main/java/com/quorlen/app/MainActivity.kt')).toMatch(
      /intent = android\.content\.Intent\(\)\s*}\s*super\.onCreate\(null\)/,
    );
  } finally {
    rmSync(folder, { recursive: true });
  }
});
