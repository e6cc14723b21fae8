"""Runs a GoogleTest binary in parallel shards and prints only what failed."""
import argparse
import concurrent.futures
import os
import re
import subprocess
import sys

SHARD_TIME_LIMIT = 1500
ECHOES_NAMED = 20


def run_shard(binary, pattern, index, count):
    environment = dict(os.environ, GTEST_TOTAL_SHARDS=str(count), GTEST_SHARD_INDEX=str(index))
    command = ["timeout", str(SHARD_TIME_LIMIT), binary, f"--gtest_filter={pattern}", "--gtest_color=no"]
    result = subprocess.run(command, env=environment, stdout=subprocess.PIPE, stderr=subprocess.STDOUT,
                            text=True, errors="replace")
    passed, failures = 0, []
    for test in re.split(r"(?m)^(?=\[ RUN      \])", result.stdout)[1:]:
        if re.search(r"\[       OK \]|\[  SKIPPED \]", test):
            passed += 1
        else:
            failures.append(re.split(r"(?m)^\[----------\]", test)[0])
    if result.returncode != 0 and not failures:
        failures.append(f"{result.stdout[-6000:]}\nThe test program ended with status {result.returncode}.")
    return passed, failures


def print_failures(failures):
    """One broken table or layout fails hundreds of tests alike, so each complaint is printed only once."""
    seen, echoes = set(), []
    for failure in failures:
        test = re.fullmatch(r"(?s)(\[ RUN      \] (\S+)\n)(.*)(\[  FAILED  \] \2.*)", failure)
        if not test:  # it crashed
            print(failure)
            continue
        opening, name, body, closing = test.groups()
        news = ""
        for complaint in re.split(r"(?m)^(?=(?:\S+:\d+|unknown file): Failure$)", body):
            gist = complaint.partition("stack traceback:")[0]
            if gist not in seen:
                seen.add(gist)
                news += complaint
        if news:
            print(opening + news + closing)
        else:
            echoes.append(name)
    if echoes:
        more = f" and {len(echoes) - ECHOES_NAMED} more" if len(echoes) > ECHOES_NAMED else ""
        print(f"Failed as above: {', '.join(echoes[:ECHOES_NAMED])}{more}")


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument("--jobs", type=int, default=os.cpu_count())
    parser.add_argument("binary")
    parser.add_argument("pattern")
    args = parser.parse_args()

    # Tests are dealt out in turn, and every fourth one of a screen is slow: an odd count spreads them.
    count = 4 * args.jobs + 1
    with concurrent.futures.ThreadPoolExecutor(args.jobs) as pool:
        shards = list(pool.map(lambda i: run_shard(args.binary, args.pattern, i, count), range(count)))
    passed = sum(count for count, _ in shards)
    failures = [failure for _, found in shards for failure in found]
    print_failures(failures)
    print(f"{passed} passed, {len(failures)} failed")
    return 1 if failures or not passed else 0


if __name__ == "__main__":
    sys.exit(main())
