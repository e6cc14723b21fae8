"""Writes a source for each protocol header that lists its packets: list_packets.py SRC FOLDER HEADER..."""
import pathlib
import re
import sys

root, folder, *headers = map(pathlib.Path, sys.argv[1:])
folder.mkdir(parents=True, exist_ok=True)
for header in headers:
    include = header.relative_to(root).as_posix()
    name = re.sub(r"\W", "_", include)
    code = re.sub(r"//.*", "", header.read_text())
    lines = "".join(f"    packets.add<{packet}>();\n" for packet in re.findall(r"\bPACKET\(\s*(\w+)", code))
    text = f"""#include "{include}"
#include "standin/PacketList.h"

void list_{name}([[maybe_unused]] standin::PacketList& packets) {{
{lines}}}
"""
    source = folder / f"{name}.cpp"
    if not source.exists() or source.read_text() != text:
        source.write_text(text)
