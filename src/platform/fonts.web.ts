import { Asset } from 'expo-asset';

/**
 * Fonts that a style sheet names are fetched by Safari only with their first text, however long the
 * app has waited for them, and not at all once the line is gone.
 */
export async function loadFontFiles(files: Record<string, number>): Promise<void> {
  const faces = Object.entries(files).map(
    ([name, file]) => new FontFace(name, `url("${Asset.fromModule(file).uri}")`),
  );
  // Named before they are there, late ones are drawn all the same.
  faces.forEach((face) => document.fonts.add(face));
  await Promise.all(faces.map((face) => face.load()));
}
