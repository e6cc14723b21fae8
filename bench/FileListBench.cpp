// The diff of an update: reading the local file list and the server's, and comparing them.

#include <benchmark/benchmark.h>

#include "package/hotupdate/FileMd5Data.h"
#include "package/hotupdate/UpdateStore.h"
#include "platform/device/Md5.h"
#include "support/TestGame.h"

namespace {

void compareFileLists(benchmark::State& state) {
    TestGame game({.boot = Boot::Started});
    FileList rows;
    for (int i = 0; i < state.range(); ++i) {
        const std::string name = fmt::format("res_common/animations/E{}_QM/action.png", i);
        rows.push_back({name, md5(name), 1000 + i});
    }
    writeFileList(UpdateStore::installedPath(kMainFileListName), rows);
    for (std::size_t i = 0; i < rows.size(); i += 10) rows[i].md5 = md5("changed");
    const std::filesystem::path serverList = UpdateStore::temporaryPath(kMainFileListName);
    writeFileList(serverList, rows);

    for (auto _ : state) {
        FileMd5Data local;
        local.loadDBFileMap();
        if (local.findChanges(serverList).value().size() != rows.size() / 10) state.SkipWithError("a wrong diff");
    }
    state.SetComplexityN(state.range());
}
BENCHMARK(compareFileLists)->Arg(5'000)->Arg(20'000)->Arg(80'000)->Complexity()->Unit(benchmark::kMillisecond);

}  // namespace
