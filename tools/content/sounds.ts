import { readFileSync } from "node:fs";
import { join } from "node:path";
import { Mp3Encoder } from "@breezystack/lamejs";
import { SAMPLE_RATE, type Sounds } from "../../content/define";
import { cached, digest, filesUnder, type Outputs } from "./files";
import { ROOT } from "./paths";
import { blaming, merge, type Source } from "./sources";

const KILOBITS_PER_SECOND = 48;

/** Music is streamed as MP3 on every host; effects are also needed as WAV by the native shell. */
const MUSIC_FOLDER = "bgm/";

function toPcm(samples: Float32Array): Int16Array {
  if (samples.length === 0 || !samples.every(Number.isFinite)) {
    throw new Error("the sound is empty or has samples that are not numbers");
  }
  return Int16Array.from(samples, (sample) => Math.max(-1, Math.min(1, sample)) * 0x7fff);
}

function encodeMp3(pcm: Int16Array): Uint8Array {
  const encoder = new Mp3Encoder(1, SAMPLE_RATE, KILOBITS_PER_SECOND);
  return Buffer.concat([Buffer.from(encoder.encodeBuffer(pcm)), Buffer.from(encoder.flush())]);
}

function encodeWav(pcm: Int16Array): Uint8Array {
  const header = Buffer.alloc(44);
  header.write("RIFF", 0);
  header.writeUInt32LE(header.length - 8 + pcm.byteLength, 4);
  header.write("WAVEfmt ", 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20); // uncompressed
  header.writeUInt16LE(1, 22); // one channel
  header.writeUInt32LE(SAMPLE_RATE, 24);
  header.writeUInt32LE(SAMPLE_RATE * pcm.BYTES_PER_ELEMENT, 28);
  header.writeUInt16LE(pcm.BYTES_PER_ELEMENT, 32);
  header.writeUInt16LE(pcm.BYTES_PER_ELEMENT * 8, 34);
  header.write("data", 36);
  header.writeUInt32LE(pcm.byteLength, 40);
  return Buffer.concat([header, new Uint8Array(pcm.buffer)]);
}

/** A sound is keyed by the code that makes it, so an unchanged one is not even synthesised. */
function sharedCodeDigest(): string {
  const library = filesUnder(join(ROOT, "content/sound")).filter((name) => name.includes("/"));
  const files = ["tools/content/sounds.ts", ...library.map((name) => `content/sound/${name}`)];
  return digest(String(SAMPLE_RATE), ...files.map((file) => readFileSync(join(ROOT, file))));
}

export async function buildSounds(sources: Source<Sounds>[]): Promise<Outputs> {
  const shared = sharedCodeDigest();
  const outputs: Outputs = new Map();
  for (const [path, { file, value: synthesise }] of merge(sources)) {
    const key = digest(shared, path, readFileSync(join(ROOT, file)));
    let pcm: Int16Array | undefined;
    const add = async (ending: string, encode: (pcm: Int16Array) => Uint8Array) => {
      const data = await cached(key + ending, () => {
        pcm ??= toPcm(synthesise());
        return encode(pcm);
      });
      outputs.set(path + ending, data);
    };
    await blaming(`${file} ("${path}")`, async () => {
      await add(".mp3", encodeMp3);
      if (!path.startsWith(MUSIC_FOLDER)) await add(".wav", encodeWav);
    });
  }
  return outputs;
}
