import { Asset } from 'expo-asset';
import { useEffect } from 'react';
import { observable, useObservable } from '@/core/stores/observable';
import { fontFiles } from '../fontFiles';
import { fontFamily } from '../fonts';
import { images } from '../images';

/** What the style of HTML pages asks for. Each page carries it along, so no more than that. */
const files = {
  [fontFamily.bentonSansRegular]: fontFiles[fontFamily.bentonSansRegular],
  [fontFamily.bentonSansBold]: fontFiles[fontFamily.bentonSansBold],
  [fontFamily.mercuryDisplayRoman]: fontFiles[fontFamily.mercuryDisplayRoman],
  [fontFamily.mercuryDisplayItalic]: fontFiles[fontFamily.mercuryDisplayItalic],
  videoIcon: images.videoIconMedium as number,
};

const readAsAddress = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

async function read(file: number): Promise<string> {
  const { name, type, hash, uri } = Asset.fromModule(file);
  // Android counts a build's own pictures as files, though only views can open them by their names.
  const asset = await new Asset({ name, type, hash, uri }).downloadAsync();
  const answer = await fetch(asset.localUri ?? asset.uri);
  return readAsAddress(await answer.blob());
}

const addresses = new Map<string, string>();

/**
 * The data address of a font or picture for use inside a page. A page that came from elsewhere has
 * no origin and may load none of the app's files.
 */
export const pageAsset = (name: string): string | undefined => addresses.get(name);

const areReady = observable(false);
let loading: Promise<void> | undefined;

/** A file that can't be read is left out: the page then takes the device's own fonts. */
const loadAll = async () => {
  await Promise.allSettled(
    Object.entries(files).map(async ([name, file]) => addresses.set(name, await read(file))),
  );
  areReady.set(true);
};

/** Whether pages can be made with everything they carry. The first caller has it read. */
export function usePageAssets(): boolean {
  useEffect(() => {
    loading ??= loadAll();
  }, []);
  return useObservable(areReady);
}
