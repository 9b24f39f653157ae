import { readFileSync } from "node:fs";
import { join } from "node:path";
import { Mp3Encoder } from "@breezystack/lamejs";
import { SAMPLE_RATE, type Sounds } from "../../content/define";
import { cached, digest, filesUnder, type Outputs } from "./files";
import { ROOT } from "./paths";
import { blaming, merge, type Source } from "./sources";

const KILOBITS_PER_SECOND = 48;
/** The samples in one frame of an MP3 file at `SAMPLE_RATE`. */
const FRAME_SAMPLES = 576;
/** The silence that the MP3 encoder adds before a sound, in samples. */
const SILENCE_BEFORE = 576;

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
  const mp3 = Buffer.concat([Buffer.from(encoder.encodeBuffer(pcm)), Buffer.from(encoder.flush())]);
  return Buffer.concat([infoFrame(mp3, pcm.length), mp3]);
}

/**
 * The silent first frame of an MP3 file. It tells players how much silence the encoder has added
 * before and after the sound, so that they cut it off. Otherwise each effect would come late, and
 * music would pause each time it begins again.
 */
function infoFrame(mp3: Buffer, samples: number): Buffer {
  const bytesPerFrame = (FRAME_SAMPLES / 8) * ((KILOBITS_PER_SECOND * 1000) / SAMPLE_RATE);
  const frames = Math.round(mp3.length / bytesPerFrame);
  const silenceAfter = frames * FRAME_SAMPLES - SILENCE_BEFORE - samples;
  const frame = Buffer.alloc(Math.floor(bytesPerFrame));
  mp3.copy(frame, 0, 0, 4); // the header, which is the same for all frames of this length
  frame.write("Info", 13);
  frame.writeUInt32BE(0b11, 17); // the next two fields are there
  frame.writeUInt32BE(frames, 21);
  frame.writeUInt32BE(frame.length + mp3.length, 25);
  frame.write("LAME", 29); // the format of what follows
  frame.writeUIntBE(SILENCE_BEFORE * 0x1000 + silenceAfter, 50, 3);
  return frame;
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
