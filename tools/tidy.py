"""Runs clang-tidy over the sources under the given paths and prints each finding once.

On a single file clang-tidy spends nearly all of its time in the standard headers, so files are checked many at once,
as one translation unit. Files that use the same private name go into different batches.
"""
import argparse
import concurrent.futures
import dataclasses
import json
import pathlib
import re
import shlex
import subprocess
import sys
import tempfile

ROOT = pathlib.Path(__file__).resolve().parent.parent
BATCH_SIZE = 40
BUILD_ONLY = re.compile(r"-Werror|-Xclang|-Winvalid-pch|-fno-pch-timestamp|-include-pch|.*\.pch")


@dataclasses.dataclass
class Batch:
    flags: tuple
    files: list = dataclasses.field(default_factory=list)
    names: set = dataclasses.field(default_factory=set)


def private_names(file):
    """What the file declares in unnamed namespaces, as far as a look at the unindented lines can tell."""
    text = file.read_text()
    private = "".join(re.findall(r"(?ms)^namespace \{$(.*?)^\}(?:  // namespace|\n\n(?!.*^\}  // namespace))", text))
    return set(re.findall(r"(?m)^(?=\w)[^({=;\n]*?(\w+)(?: final)?(?: : | ?[({=;\[])", private) +
               re.findall(r"\bk[A-Z]\w*(?=\{| =)", private) + re.findall(r"(?m)^int (main)\(", text))


def flags_of(command):
    """The build's own flags, with the list of its precompiled headers read as text."""
    words = shlex.split(command)
    words = [word for word in words[1:words.index("-o")] if not BUILD_ONLY.fullmatch(word)]
    if "-include" in words:
        at = words.index("-include")
        headers = re.findall(r"#include <(.*)>", pathlib.Path(words[at + 1]).read_text())
        words[at:at + 2] = [f"-include{header}" for header in headers]
    return tuple(words)


def batches_of(build, paths):
    batches = []
    for entry in json.loads((build / "compile_commands.json").read_text()):
        file = pathlib.Path(entry["file"])
        if not any(file.is_relative_to(path) for path in paths):
            continue
        flags, names = flags_of(entry["command"]), private_names(file)
        fitting = [b for b in batches if b.flags == flags and len(b.files) < BATCH_SIZE and not b.names & names]
        if not fitting:
            batches.append(Batch(flags))
        batch = (fitting or batches[-1:])[0]
        batch.files.append(file)
        batch.names |= names
    return sorted(batches, key=lambda batch: -len(batch.files))


def findings_in(files, flags):
    # The static analyzer looks into included sources only when the file that includes them has this name.
    with tempfile.NamedTemporaryFile("w", prefix="UnifiedSource", suffix=".cpp") as unit:
        unit.writelines(f'#include "{file}"  // NOLINT(bugprone-suspicious-include)\n' for file in files)
        unit.flush()
        result = subprocess.run(["clang-tidy-16", "--quiet", f"--config-file={ROOT}/.clang-tidy", unit.name, "--",
                                 *flags], capture_output=True, text=True, errors="replace")
    findings = re.split(r"(?m)^(?=\S+ error: )", result.stdout)[1:]
    if result.returncode != 0 and not findings:
        findings = [f"{files[0]}: clang-tidy failed [clang-diagnostic-error]\n{result.stderr}"]
    errors = "".join(finding.partition("\n")[0] for finding in findings if "[clang-diagnostic-error]" in finding)
    if not errors or len(files) == 1:
        return findings
    # Two files clash after all: the first one blamed goes alone.
    blamed = next((file for file in files if str(file) in errors), files[-1])
    print(f"{blamed} does not compile in its batch", file=sys.stderr)
    return findings_in([blamed], flags) + findings_in([file for file in files if file != blamed], flags)


def main():
    parser = argparse.ArgumentParser(description=__doc__)
    parser.add_argument("--jobs", type=int, default=1)
    parser.add_argument("build", type=pathlib.Path)
    parser.add_argument("paths", nargs="+", type=lambda path: pathlib.Path(path).resolve())
    args = parser.parse_args()

    batches, seen = batches_of(args.build, args.paths), set()
    with concurrent.futures.ThreadPoolExecutor(args.jobs) as pool:
        for findings in pool.map(lambda batch: findings_in(batch.files, batch.flags), batches):
            for finding in findings:
                headline = finding.partition("\n")[0]
                if headline not in seen:
                    seen.add(headline)
                    print(finding.replace(f"{ROOT}/", ""), flush=True)
    print(f"{sum(len(batch.files) for batch in batches)} files, {len(seen)} findings")
    return 1 if seen or not batches else 0


if __name__ == "__main__":
    sys.exit(main())
