"""Renders scores with a General MIDI soundfont into content/sound/. README.md tells how a score is written."""
import argparse
import collections
import dataclasses
import math
import pathlib
import random
import re
import struct
import subprocess
import sys
import tempfile

HERE = pathlib.Path(__file__).parent
OUTPUT = HERE.parent.parent / "content" / "sound"
SOUNDFONT = "/usr/share/sounds/sf2/FluidR3_GM.sf2"

# General MIDI programs, by the instrument that each stands for here.
INSTRUMENTS = {
    "celesta": 8, "yangqin": 15, "violin": 40, "cello": 42, "tremolo": 44, "pizzicato": 45, "harp": 46, "timpani": 47,
    "strings": 48, "slowstrings": 49, "trombone": 57, "horn": 60, "oboe": 68, "piccolo": 72, "flute": 73,
    "panflute": 75, "xiao": 77, "pipa": 106, "guzheng": 107, "woodblock": 115, "taiko": 116, "tom": 117, "fret": 120,
    "breath": 121, "wind": 122, "birds": 123, "crowd": 126,
}
# Bass drum, snare, stick on its rim; high and low wood blocks, claves; small, crash and Chinese cymbals; triangle.
DRUMS = {"b": 36, "s": 38, "r": 37, "W": 76, "w": 77, "k": 75, "x": 55, "C": 49, "G": 52, "i": 81}
DEGREES = {"1": 0, "2": 2, "3": 4, "5": 7, "6": 9}
KEYS = {"C": 60, "D": 62, "Eb": 63, "E": 64, "F": 65, "G": 67, "A": 57, "Bb": 58, "B": 59}
DYNAMICS = {"pp": 38, "p": 52, "mp": 66, "mf": 80, "f": 96, "ff": 112}
NOTE = re.compile(r"(?P<slide>/?)(?P<pitches>[^_.!~^]+)(?P<length>[_.]*)(?P<marks>[!~^]*)$")

STRUM, GRACE, SLIDE = 0.022, 0.07, 0.11
DRUM_CHANNEL = 9


@dataclasses.dataclass
class Voice:
    instrument: str
    octave: int = 0
    volume: int = 90
    pan: int = 64
    room: int = 50
    vibrato: int = 0
    ring: float = 0
    """How many seconds a string sounds on after its written length."""


@dataclasses.dataclass
class Note:
    beat: float
    beats: float
    pitches: list
    slide: bool
    marks: str
    above: int
    """The next note up in the mode, from which "^" falls."""
    velocity: float = 0


class Score:
    def __init__(self, path):
        self.path = path
        self.settings = {"key": "C", "tempo": "80", "beats": "4", "kind": "music", "ring": "5", "loop": "0", "form": ""}
        self.voices, self.sections, self.tempos = {}, {}, {}
        section = None
        for number, line in enumerate(path.read_text().splitlines(), 1):
            words = line.split("#")[0].split()
            if not words:
                continue
            try:
                if words[0].startswith("["):
                    section = self.begin_section(" ".join(words))
                elif words[0] == "voice":
                    options = [word.split("=") for word in words[3:]]
                    types = Voice.__annotations__
                    self.voices[words[1]] = Voice(words[2], **{key: types[key](value) for key, value in options})
                elif words[0] == "tempo" and section:
                    self.tempos[section] = [float(word) for word in words[1:]]
                elif section:
                    self.add_line(section, words[0], words[1:])
                else:
                    self.settings[words[0]] = " ".join(words[1:])
            except (KeyError, ValueError, AttributeError, TypeError) as error:
                sys.exit(f"{path}:{number}: {error!r}")
        self.kind = KINDS[self.settings["kind"]]
        self.ring, self.loop = float(self.settings["ring"]), float(self.settings["loop"])

    def begin_section(self, heading):
        """"[return = theme]" begins as a copy of the theme; a voice that it writes anew replaces the copy's."""
        name, _, origin = (part.strip() for part in heading.strip("[]").partition("="))
        self.sections[name] = dict(self.sections[origin]) if origin else {}
        self.copied = set(self.sections[name])
        return name

    def add_line(self, section, voice, words):
        if voice not in self.voices:
            raise ValueError(f"there is no voice {voice}")
        if voice in self.copied:
            self.copied.remove(voice)
            del self.sections[section][voice]
        bars = self.sections[section].setdefault(voice, [])
        for bar in " ".join(words).strip("| ").split("|"):
            bars.append(bars[-1] if bar.strip() == "%" else bar.split())
            length = sum(beats_of(word) for word in bars[-1])
            if bars[-1] and abs(length - float(self.settings["beats"])) > 0.001:
                raise ValueError(f"bar {len(bars)} of {voice} has {length} beats: {bar}")

    def notes_of(self, section, voice_name):
        notes, beat = [], 0
        marks = []
        voice = self.voices[voice_name]
        for index, bar in enumerate(self.sections[section][voice_name]):
            beat = index * float(self.settings["beats"])
            for word in bar:
                if word in DYNAMICS:
                    marks.append((beat, DYNAMICS[word]))
                elif word in "<>":
                    marks.append((beat, None))
                elif word == "-":
                    notes[-1].beats += 1
                elif not word.startswith("0"):
                    notes.append(self.read_note(word, beat, voice))
                beat += beats_of(word)
        for note in notes:
            note.velocity = velocity_at(note.beat, marks)
        return notes

    def read_note(self, word, beat, voice):
        parts = NOTE.match(word)
        if voice.instrument == "drums":
            pitches, above = [DRUMS[name] for name in parts["pitches"].split("+")], 0
        else:
            base = KEYS[self.settings["key"]] + 12 * voice.octave
            pitches = [base + pitch_of(name) for name in parts["pitches"].split("+")]
            above = pitches[0] + (3 if parts["pitches"][0] in "36" else 2)
        return Note(beat, beats_of(word), pitches, bool(parts["slide"]), parts["marks"], above)


def pitch_of(name):
    return DEGREES[name[0]] + 12 * (name.count("'") - name.count(","))


def beats_of(word):
    if word in DYNAMICS or word in "<>":
        return 0
    if word == "-":
        return 1
    length = NOTE.match(word)["length"]
    return 0.5 ** length.count("_") * (1.5 if "." in length else 1)


def velocity_at(beat, marks):
    """A dynamic holds until the next one; after "<" or ">" it moves there evenly."""
    level, start, moves = DYNAMICS["mp"], 0, False
    for mark_beat, mark in marks:
        if mark_beat > beat:
            return level + (mark - level) * (beat - start) / (mark_beat - start) if moves and mark else level
        moves = mark is None
        start = mark_beat
        level = mark or level
    return level


def seconds_at(beat, beats, tempos):
    """The time of a beat in a section whose tempo moves evenly from the first to the last of its values."""
    first, last = tempos[0], tempos[-1]
    if abs(first - last) < 0.01:
        return beat * 60 / first
    return 60 * beats / (last - first) * math.log(1 + (last - first) * beat / beats / first)


def perform(score, solo=None):
    """The MIDI events of the score as (seconds, bytes), and when its last bar ends."""
    chance = random.Random(score.path.stem)
    events, strokes, start = [], [], 0
    channels = {}
    for name, voice in score.voices.items():
        free = len([other for other in channels.values() if other != DRUM_CHANNEL])
        channel = channels[name] = DRUM_CHANNEL if voice.instrument == "drums" else free + (free >= DRUM_CHANNEL)
        if voice.instrument != "drums":
            events.append((0, bytes([0xC0 | channel, INSTRUMENTS[voice.instrument]])))
        for control, value in ((7, voice.volume), (10, voice.pan), (91, voice.room)):
            events.append((0, bytes([0xB0 | channel, control, value])))

    bar = float(score.settings["beats"])
    for section in score.settings["form"].split() or score.sections:
        beats = max(len(bars) for bars in score.sections[section].values()) * bar
        tempos = score.tempos.get(section, [float(score.settings["tempo"])])

        def time_of(beat):
            return start + seconds_at(beat, beats, tempos)

        for name in score.sections[section]:
            for note in score.notes_of(section, name):
                begin = max(0, time_of(note.beat) + chance.gauss(0, 0.006)) if start + note.beat else 0
                accent = 6 if note.beat % bar == 0 else 0 if note.beat % 1 == 0 else -6
                note.velocity += accent + chance.gauss(0, 3) + (14 if "!" in note.marks else 0)
                if solo in (None, name):
                    strokes.append((name, note, begin, time_of(note.beat + note.beats)))
        start = time_of(beats)

    for name, note, begin, until in strokes:
        # What still sounds when the last bar ends is held, and fades.
        fade = score.ring * 0.8 if until > start - 0.05 else 0
        play_note(events, channels[name], score.voices[name], note, begin, until, fade)
    return events, start


def play_note(events, channel, voice, note, begin, until, fade):
    def strike(pitch, at, until, velocity):
        velocity = max(1, min(127, round(velocity)))
        events.append((at, bytes([0x90 | channel, pitch, velocity])))
        events.append((max(at + 0.03, until), bytes([0x80 | channel, pitch, 0])))

    if note.slide:
        for step in range(9):
            bend = 8192 - round(8191 * (1 - step / 8) ** 1.5)
            time = begin + SLIDE * step / 8 - 0.001 * (step == 0)
            events.append((time, bytes([0xE0 | channel, bend & 127, bend >> 7])))
    if not voice.ring and voice.instrument != "drums":
        breathe(events, channel, voice, begin, until, fade)
    if "~" in note.marks:
        # The plectrum or the hammers repeat the note, a little softer than a single stroke.
        strokes = max(2, round((until - begin) / 0.085))
        for stroke in range(strokes):
            at = begin + (until - begin) * stroke / strokes
            for pitch in note.pitches:
                strike(pitch, at, at + 0.08, note.velocity * (0.92 if stroke % 2 else 0.8))
        return
    if "^" in note.marks:
        strike(note.above, begin, begin + GRACE, note.velocity - 14)
        begin += GRACE
    for index, pitch in enumerate(note.pitches):
        gap = STRUM * index if voice.ring else 0
        strike(pitch, begin + gap, until - 0.02 + max(voice.ring, fade), note.velocity - 3 * index)


def breathe(events, channel, voice, begin, until, fade):
    """A held tone swells and relaxes, and its vibrato comes late, as a player's does."""
    length = until - begin
    for step in range(max(1, int((length + fade) / 0.06))):
        time = step * 0.06
        swell = 100 + 20 * math.sin(math.pi * min(1, time / length * 1.2)) if length > 0.5 else 108
        if time > length:
            swell = 100 * (1 - (time - length) / fade) ** 1.5
        vibrato = voice.vibrato * min(1, max(0, time - 0.25) / 0.5)
        events.append((begin + time, bytes([0xB0 | channel, 11, round(swell)])))
        events.append((begin + time, bytes([0xB0 | channel, 1, round(vibrato)])))


def without_early_ends(events):
    """A string that is struck again while it rings is not stopped by the end of the earlier stroke."""
    sounding = collections.Counter()
    for time, message in events:
        kind, key = message[0] & 0xF0, (message[0] & 0x0F, message[1])
        if kind == 0x90:
            if sounding[key]:
                yield time, bytes([0x80 | key[0], key[1], 0])
            sounding[key] += 1
        elif kind == 0x80:
            sounding[key] -= 1
            if sounding[key]:
                continue
        yield time, message


def write_midi(path, events, end):
    """One tick is a millisecond, so that the tempo can live in the times."""
    def variable(value):
        digits = [value & 127]
        while value := value >> 7:
            digits.append(value & 127 | 128)
        return bytes(reversed(digits))

    track, now = bytearray(b"\0\xff\x51\x03" + (1_000_000).to_bytes(3, "big")), 0
    # At one moment a note ends before the next begins.
    ordered = sorted(events, key=lambda event: (round(event[0] * 1000), event[1][0] & 0xF0 == 0x90))
    for time, message in without_early_ends(ordered):
        tick = max(now, round(time * 1000))
        track += variable(tick - now) + message
        now = tick
    track += variable(max(0, round(end * 1000) - now)) + b"\xff\x2f\0"
    path.write_bytes(b"MThd" + struct.pack(">IHHH", 6, 0, 1, 1000) + b"MTrk" + struct.pack(">I", len(track)) + track)


def run(*command):
    result = subprocess.run([str(part) for part in command], capture_output=True, text=True)
    if result.returncode != 0:
        sys.exit(f"{command[0]} failed: {result.stderr}")
    return result.stderr


@dataclasses.dataclass
class Kind:
    loudness: float
    measure: str
    channels: int
    quality: float


# A piece is as loud as it is on the whole, a short sound as its loudest moment. Music lies well below.
KINDS = {
    "music": Kind(-25, "RMS lev dB", 2, 0.5),
    "ambience": Kind(-38, "RMS lev dB", 2, 0),
    "jingle": Kind(-17, "RMS Pk dB", 2, 1),
    "voice": Kind(-17, "RMS Pk dB", 1, 2),
    "effect": Kind(-17, "RMS Pk dB", 1, 2),
    "click": Kind(-23, "RMS Pk dB", 1, 2),
}


def statistics(path, *filters):
    text = run("sox", path, "-n", *filters, "stats")
    lines = [line for line in text.splitlines() if re.match(r"(RMS|Pk) ", line)]
    return {line[:12].strip(): float(line[12:].split()[0]) for line in lines}


def loudness(path, kind):
    """Weighted as the ear does it: less of the bass, more of the presence."""
    # The loudest moment is not looked for in the first quarter of a second.
    lead = ["pad", 0.5] if "Pk" in kind.measure else []
    return statistics(path, *lead, "highpass", 60, "treble", 4, 1800)[kind.measure]


def synthesise(midi, wave):
    run("fluidsynth", "-niq", "-r", 44100, "-g", 0.3, "-O", "float", "-o", "synth.reverb.room-size=0.72",
        "-o", "synth.reverb.level=0.7", "-o", "synth.reverb.damp=0.35", "-o", "synth.reverb.width=0.9",
        "-o", "synth.chorus.active=0", "-F", wave, SOUNDFONT, midi)


def cut(score, end, source, target, folder):
    """To the length of the score; what repeats without a pause runs over its own beginning."""
    channels = score.kind.channels
    if not score.loop:
        return run("sox", source, target, "channels", channels, "silence", 1, 0.001, "-55d",
                   "trim", 0, end + score.ring, "fade", "t", 0, "-0", score.ring * 0.7)
    run("sox", source, folder / "body.wav", "trim", 0, score.loop)
    run("sox", source, folder / "tail.wav", "trim", score.loop, score.loop)
    run("sox", "-m", "-v", 1, folder / "body.wav", "-v", 1, folder / "tail.wav", target, "channels", channels)


def render(path, output):
    score = Score(path)
    kind = score.kind
    events, end = perform(score)
    with tempfile.TemporaryDirectory() as name:
        folder = pathlib.Path(name)
        raw, shaped, final = folder / "raw.wav", folder / "shaped.wav", folder / "final.wav"
        write_midi(folder / "score.mid", events, end + score.ring)
        synthesise(folder / "score.mid", raw)
        cut(score, end, raw, shaped, folder)

        gain = kind.loudness - loudness(shaped, kind)
        peak = statistics(shaped)["Pk lev dB"] + gain
        if peak > -1:
            print(f"{path.stem} would clip and becomes {peak + 1:.1f} dB softer", file=sys.stderr)
            gain, peak = gain - peak - 1, -1
        without_silence = [] if score.loop else ["reverse", "silence", 1, 0.01, "-62d", "reverse"]
        run("sox", "-D", shaped, "-b", 16, final, "gain", gain, *without_silence)
        target = output / f"{path.stem}.ogg"
        run("oggenc", "-Q", "-s", 1, "-q", kind.quality, "-o", target, final)
        length = float(subprocess.run(["soxi", "-D", final], capture_output=True, text=True).stdout)
        print(f"{path.stem:16} {length:5.1f} s  {target.stat().st_size / 1000:5.0f} kB  peak {peak:5.1f} dB  "
              f"loudness {loudness(final, kind):5.1f} dB")


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument("filter", nargs="?", default="")
    parser.add_argument("--output", type=pathlib.Path, default=OUTPUT)
    options = parser.parse_args()
    options.output.mkdir(parents=True, exist_ok=True)
    for path in sorted(HERE.glob("*.score")):
        if options.filter in path.stem:
            render(path, options.output)


if __name__ == "__main__":
    main()
