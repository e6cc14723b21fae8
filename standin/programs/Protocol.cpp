#include "base/Error.h"
#include "standin/Catalogue.h"
#include "standin/PacketList.h"

int main() {
    const bool printed = guard([] {
        standin::Catalogue::ofGame();  // throws when two packets share a name or a number
        fmt::print("{}", standin::PacketList::ofGame().describe());
    });
    return printed ? EXIT_SUCCESS : EXIT_FAILURE;
}
