// The diff of an update: reading the local file list and the server's, and comparing them.

#include "Bench.h"
#include "package/hotupdate/FileMd5Data.h"
#include "package/hotupdate/UpdateStore.h"
#include "platform/device/Md5.h"
#include "support/TestGame.h"

namespace {

// The time per row of one comparison: the full list is written as the installed one, and a copy
// with every tenth hash altered as the server's. Loading the local list is inside the timed part,
// and writing both files is not.
double comparingPerRow(int count) {
    TestGame game({.boot = Boot::Started});
    FileList rows;
    for (int i = 0; i < count; ++i) {
        const std::string name = fmt::format("res_common/animations/E{}_QM/action.png", i);
        rows.push_back({name, md5(name), 1000 + i});
    }
    writeFileList(UpdateStore::installedPath(kMainFileListName), rows);
    // This must follow the write above, or both files would hold the same hashes and no change
    // would be found.
    for (std::size_t i = 0; i < rows.size(); i += 10) rows[i].md5 = md5("changed");
    const std::filesystem::path serverList = UpdateStore::temporaryPath(kMainFileListName);
    writeFileList(serverList, rows);

    const auto compare = [&] {
        FileMd5Data local;
        local.loadDBFileMap();
        // The count is exact because both sizes are multiples of ten: 2,000 rows give 200 changes.
        // With 2,005 rows the loop would alter 201, but the division would expect 200.
        require(local.findChanges(serverList).value().size() == rows.size() / 10, "a wrong diff");
    };
    return timeOf(compare) / count;
}

}  // namespace

BENCH(fileLists) {
    const auto [small, large] = timesOf(comparingPerRow, 2'000, 20'000);
    report("Comparing two lists of 20,000 rows", large * 20'000, Unit::Ms, under(100));
    report("  for each row, against lists of 2,000", large / small, Unit::Times, kLinear);
}
