/*
 * Checks, stores and hands out the PNG pictures that learners upload for their tasks. An upload
 * passes `readUpload` without the database, and `keepPicture` then records it within the limits.
 * Deleting and expiring only empty the `png` column: the row stays behind, so `present` can tell a
 * picture that has expired from one that is missing. The functions with a `query` run inside a
 * transaction that the caller has opened.
 */
import { crc32 } from "node:zlib";
import { lowerCaseUuid } from "../../../src/domain/base/ids";
import { pictureSize } from "../../../src/domain/base/pictureSize";
import { exactRecord, matching, oneOf } from "../../../src/domain/base/schema";
import {
  type LabAsset,
  type LabTaskScope,
  maxLabAssets,
  maxLabPictureBytes,
  maxLabPictureSide,
} from "../../../src/domain/services/labTask";
import type { Query } from "../../database";
import { digestOf } from "../../digest";
import { LabRefusal } from "./learningSpace";

interface Picture {
  id: string;
  width: number;
  height: number;
  size: number;
  sha256: string;
  created_at: Date;
  expires_at: Date;
  /**
   * By the clock of the database, at the time of the query.
   */
  expired: boolean;
  /**
   * The bytes are gone, though the row is still there.
   */
  emptied: boolean;
}

/**
 * Leaves out the bytes themselves, so that lists and checks don't load whole pictures.
 */
const facts =
  "id, width, height, size, sha256, created_at, expires_at, expires_at <= app.now() as expired, png is null as emptied";
/**
 * Counts uploads, so deleting a picture doesn't give one back.
 */
const picturesADay = 50;

/**
 * Without `consent: true` the whole upload is invalid.
 */
const upload = exactRecord({
  id: lowerCaseUuid,
  base64: matching(/^[A-Za-z0-9+/]+={0,2}$/),
  consent: oneOf(true),
});

export async function listPictures(query: Query, scope: LabTaskScope): Promise<LabAsset[]> {
  const pictures = await query<Picture>(
    `select ${facts} from lab.pictures
      where owner_id = $1 and png is not null and expires_at > app.now() order by created_at`,
    [scope.userId],
  );
  return pictures.map((picture) => assetOf(picture, scope));
}

/** Checked before any record is touched. */
export function readUpload(sent: unknown): { id: string; png: Uint8Array; width: number; height: number } {
  const { id, base64 } = upload(sent) ?? {};
  if (!id || !base64) throw new LabRefusal(400, "INVALID_INPUT");
  const png = Buffer.from(base64, "base64");
  // Whole first, size second: a readable header says nothing about the parts behind it.
  const size = isWholePng(png) ? pictureSize(png) : undefined;
  if (!size || Math.max(size.width, size.height) > maxLabPictureSide || png.length > maxLabPictureBytes)
    throw new LabRefusal(400, "INVALID_IMAGE");
  return { id, png, width: size.width, height: size.height };
}

export async function keepPicture(
  query: Query,
  scope: LabTaskScope,
  { id, png, width, height }: ReturnType<typeof readUpload>,
): Promise<LabAsset> {
  // Taken from the decoded bytes, which are also what is stored.
  const sha256 = digestOf(png);
  const known = await findPicture(query, scope, id);
  if (known && known.sha256 !== sha256) throw new LabRefusal(409, "CONFLICT");
  // Sending a picture again gives its record. If it was deleted or has expired since, the upload
  // is refused instead of bringing it back.
  if (known) return assetOf(present(known), scope);
  // Emptied and expired pictures are not in the list, so they make room for new ones.
  if ((await listPictures(query, scope)).length >= maxLabAssets) throw new LabRefusal(429, "BUSY");
  await query("select app.limit_daily($1, 'lab picture', $2)", [scope.userId, picturesADay]);
  const [picture] = await query<Picture>(
    `insert into lab.pictures (owner_id, id, width, height, size, sha256, png) values ($1, $2, $3, $4, $5, $6, $7)
      returning ${facts}`,
    [scope.userId, id, width, height, png.length, sha256, png],
  );
  return assetOf(picture!, scope);
}

export async function readPicture(query: Query, scope: LabTaskScope, id: string): Promise<Uint8Array<ArrayBuffer>> {
  // Refuses a picture that is missing, emptied or expired, so the query below finds a row with
  // bytes.
  present(await findPicture(query, scope, id));
  const [picture] = await query<{ png: Uint8Array<ArrayBuffer> }>(
    "select png from lab.pictures where owner_id = $1 and id = $2",
    [scope.userId, id],
  );
  return picture!.png;
}

/** Confirms it for a picture that has gone already, too: the first answer may have been lost. */
export async function deletePicture(query: Query, { userId }: LabTaskScope, id: string): Promise<object> {
  await query("update lab.pictures set png = null where owner_id = $1 and id = $2", [userId, id]);
  return { deleted: true, id };
}

/** Anybody's, as their owners may never come back. */
export async function deleteExpiredPictures(query: Query): Promise<void> {
  // Skips rows that are empty already, so that each is written once.
  await query("update lab.pictures set png = null where png is not null and expires_at <= app.now()");
}

async function findPicture(query: Query, { userId }: LabTaskScope, id: string): Promise<Picture | undefined> {
  const [picture] = await query<Picture>(`select ${facts} from lab.pictures where owner_id = $1 and id = $2`, [
    userId,
    id,
  ]);
  return picture;
}

function present(picture: Picture | undefined): Picture {
  // Has to come first: expired pictures get emptied as well, and would otherwise be reported as
  // missing.
  if (picture?.expired) throw new LabRefusal(410, "ASSET_EXPIRED");
  if (!picture || picture.emptied) throw new LabRefusal(404, "ASSET_MISSING");
  return picture;
}

function assetOf({ id, width, height, size, sha256, created_at, expires_at }: Picture, scope: LabTaskScope): LabAsset {
  const createdAt = created_at.toISOString();
  return {
    id,
    scope,
    mimeType: "image/png",
    width,
    height,
    bytes: size,
    sha256,
    createdAt,
    // Nothing is kept without it.
    consentAt: createdAt,
    expiresAt: expires_at.toISOString(),
  };
}

/** Whether the bytes are one PNG from its first part to its last, each as it was written, and nothing behind. */
function isWholePng(bytes: Uint8Array): boolean {
  if (pictureSize(bytes)?.type !== "image/png") return false;
  // The offset matters, as a Buffer may be a window into a larger block of memory. DataView reads
  // big-endian by default, as PNG writes its numbers.
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  // The first part follows the signature of 8 bytes. Length, name and checksum take 12 bytes, so
  // each round moves on by at least that much.
  for (let start = 8; start + 12 <= bytes.length;) {
    const end = start + 12 + data.getUint32(start);
    // The checksum covers name and content. With 13 bytes of content, the first part runs from 8
    // to 33 and its checksum covers bytes 12 to 28.
    if (end > bytes.length || crc32(bytes.subarray(start + 4, end - 4)) !== data.getUint32(end - 4)) return false;
    // "IEND"
    if (data.getUint32(start + 4) === 0x49454e44) return end === bytes.length;
    start = end;
  }
  // The bytes ran out before a closing part.
  return false;
}
