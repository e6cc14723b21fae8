"""Checks that includes point one way and that library headers stay in the .cpp files of base and platform."""
import pathlib
import re
import sys

SOURCE = pathlib.Path(__file__).resolve().parent.parent / "src"
LAYERS = ["base", "platform", "core", "package"]
STANDARD_OR_FMT = re.compile(r"[a-z_]+|fmt/.*")


def layer_of(path):
    top = pathlib.PurePath(path).parts[0]
    return LAYERS.index(top) if top in LAYERS else len(LAYERS)


def faults_of(file):
    own = layer_of(file.relative_to(SOURCE))
    for bracket, name in re.findall(r'(?m)^#include ([<"])([^>"]+)', file.read_text()):
        if bracket == "<":
            if not STANDARD_OR_FMT.fullmatch(name) and (own > LAYERS.index("platform") or file.suffix == ".h"):
                yield f"<{name}> belongs in a .cpp file of base or platform"
        elif not (SOURCE / name).is_file():
            yield f'"{name}" is not a path from src/'
        elif layer_of(name) > own:
            yield f'"{name}" lies in a higher layer'


faults = [f"{file}: {fault}" for file in sorted(SOURCE.rglob("*")) if file.suffix in (".h", ".cpp")
          for fault in faults_of(file)]
sys.exit("\n".join(faults) or 0)
