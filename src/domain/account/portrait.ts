import { pictureSize } from "../base/pictureSize";
import { type Clean, either, matching, oneOf, record, type Schema, where } from "../base/schema";

export const mascotPoses = [
  { pose: "welcome", label: "微笑璐墨" },
  { pose: "think", label: "思考璐墨" },
  { pose: "focus", label: "专注璐墨" },
  { pose: "celebrate", label: "欢呼璐墨" },
] as const;

/** Edge of a portrait photo in pixels. */
export const avatarCanvasSize = 256;

const maxPhotoLength = 160_000;
// Base64 of a JPEG always begins with these characters.
const jpegAddress = /^data:image\/jpeg;base64,\/9j\/[A-Za-z0-9+/]*={0,2}$/;

export type ProfilePortrait = Readonly<Clean<typeof mascot>> | Readonly<Clean<typeof photo>>;

const mascot = record({ kind: oneOf("lumo"), pose: oneOf(...mascotPoses.map(({ pose }) => pose)) });
const photo = record({
  kind: oneOf("photo"),
  dataUrl: where(matching(jpegAddress), (address) => address.length <= maxPhotoLength),
});

export const parseProfilePortrait: Schema<ProfilePortrait> = either(mascot, photo);

/**
 * Whether a photo has the size that every portrait is drawn in. One of a stranger may be a few kilobytes that take gigabytes
 * to show.
 */
export function hasPortraitSize(dataUrl: string): boolean {
  const data = dataUrl.slice(dataUrl.indexOf(",") + 1);
  const text = atob(data.slice(0, data.length - (data.length % 4)));
  const size = pictureSize(Uint8Array.from(text, (character) => character.charCodeAt(0)));
  return size?.width === avatarCanvasSize && size.height === avatarCanvasSize;
}

/** The account's portrait goes first. It may say that there is none (`null`), or say nothing about it. */
export function resolvePortrait(
  account: { readonly profile: { readonly profilePortrait?: ProfilePortrait | null } } | undefined,
  local: ProfilePortrait | undefined,
): ProfilePortrait | undefined {
  const portrait = account?.profile.profilePortrait;
  return portrait === undefined ? local : (portrait ?? undefined);
}
