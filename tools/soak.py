"""Plays many random games in parallel. Tells what failed, which screens were reached and which controls do nothing."""
import argparse
import collections
import concurrent.futures
import os
import pathlib
import random
import re
import subprocess
import sys
import textwrap
import time

STEPS_OF_A_GAME = 2000
GAME_TIME_LIMIT = 1500
LAST_STEPS = 20
TAPS_TO_JUDGE = 3


def play(binary, seed, steps):
    """Whether the game went well, and its journal, which is also left beside the program."""
    journal = binary.parent / "journals" / f"{seed}.log"
    journal.parent.mkdir(exist_ok=True)
    environment = dict(os.environ, VANTRELLE_SEED=str(seed), VANTRELLE_STEPS=str(steps))
    with journal.open("w") as output:
        status = subprocess.run(["timeout", str(GAME_TIME_LIMIT), binary, "--gtest_filter=RandomPlay.*"],
                                env=environment, stdout=output, stderr=subprocess.STDOUT).returncode
    text = journal.read_text(errors="replace")
    if status != 0:
        report(seed, steps, status, text.splitlines())
    return status == 0, text


def report(seed, steps, status, lines):
    lines = [line for line in lines if not line.startswith(("reached ", "registered ", "tapped ", "["))]
    step_lines = [index for index, line in enumerate(lines) if line.startswith(f"seed {seed} step ")]
    start = step_lines[-LAST_STEPS:][0] if step_lines else 0
    print("\n".join([*lines[start:], f"Seed {seed} FAILED with status {status}. To replay: ./dev soak {steps} {seed}\n"]),
          flush=True)


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument("--jobs", type=int, default=os.cpu_count())
    parser.add_argument("binary", type=pathlib.Path)
    parser.add_argument("steps", type=int, nargs="?", default=12 * STEPS_OF_A_GAME)
    parser.add_argument("seed", type=int, nargs="?", default=random.randrange(1_000_000))
    args = parser.parse_args()

    games = [(args.seed + index, min(STEPS_OF_A_GAME, args.steps - done))
             for index, done in enumerate(range(0, args.steps, STEPS_OF_A_GAME))]
    print(f"Playing seeds {games[0][0]} to {games[-1][0]}", flush=True)
    started = time.monotonic()
    with concurrent.futures.ThreadPoolExecutor(args.jobs) as pool:
        results = list(pool.map(lambda game: play(args.binary, *game), games))

    journals = "".join(text for _, text in results)
    reached = collections.Counter(re.findall(r"(?m)^reached (\w+)$", journals))
    missed = sorted(set(re.findall(r"(?m)^registered (\w+)$", journals)) - set(reached))
    print(textwrap.fill(f"Reached {len(reached)} screens, in so many games: "
                        + ", ".join(f"{name}:{count}" for name, count in reached.most_common()), 120))
    print(textwrap.fill(f"Not reached, {len(missed)}: " + ", ".join(missed), 120))
    taps, effects = collections.Counter(), collections.Counter()
    for count, worked, control in re.findall(r"(?m)^tapped (\d+) (\d+) (.+)$", journals):
        taps[control] += int(count)
        effects[control] += int(worked)
    idle = sorted(control for control, count in taps.items() if count >= TAPS_TO_JUDGE and not effects[control])
    print(f"Taps that never changed anything nor sent a request, {len(idle)} controls:",
          *(f"  {control} ({taps[control]} taps)" for control in idle), sep="\n")
    played = sum(map(int, re.findall(r"step (\d+): the game ends", journals)))
    failed = [seed for (seed, _), (passed, _) in zip(games, results) if not passed]
    print(f"{played} steps in {time.monotonic() - started:.0f} s; {len(failed)} of {len(games)} games failed", *failed)
    return 1 if failed else 0


if __name__ == "__main__":
    sys.exit(main())
