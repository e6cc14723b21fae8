#include "base/Error.h"
#include "standin/Catalogue.h"

int main() {
    const bool printed = guard([] {
        for (const auto& [packetId, packet] : standin::Catalogue::ofGame().packets())
            fmt::print("{}\n\n", standin::describePacket(*packet));
    });
    return printed ? EXIT_SUCCESS : EXIT_FAILURE;
}
