"""Writes the source that lists the packets of one protocol header: list_packets.py HEADER INCLUDE FUNCTION OUTPUT."""
import pathlib
import re
import sys

header, include, function, output = sys.argv[1:]
code = re.sub(r"//.*", "", pathlib.Path(header).read_text())
lines = "".join(f"    packets.push_back(&typeOf<{name}>());\n" for name in re.findall(r"\bPACKET\(\s*(\w+)", code))
pathlib.Path(output).write_text(f"""#include "base/Fields.h"
#include "{include}"

void {function}([[maybe_unused]] std::vector<const TypeInfo*>& packets) {{
{lines}}}
""")
