"""Writes the source that lists the packets of one protocol header: list_packets.py HEADER INCLUDE FUNCTION OUTPUT."""
import pathlib
import re
import sys

header, include, function, output = sys.argv[1:]
code = re.sub(r"//.*", "", pathlib.Path(header).read_text())
lines = "".join(f"    packets.add<{name}>();\n" for name in re.findall(r"\bPACKET\(\s*(\w+)", code))
pathlib.Path(output).write_text(f"""#include "{include}"
#include "standin/PacketList.h"

void {function}([[maybe_unused]] standin::PacketList& packets) {{
{lines}}}
""")
