#pragma once

#include "platform/device/FileList.h"

namespace standin {

/// What the update server offers: the checkout's content as a newer version. It is `server.state<Release>()`, which a
/// test may change at any time.
struct Release {
    /// Bytes by resource name.
    using Files = std::map<std::string, std::string>;

    struct Pack {
        std::string version = "1";
        Files files;
        /// Rows of tiled maps, whose tiles are made up.
        FileList maps;
    };

    /// The sample: one changed file, one new one, every pack of the table and a small pack.
    Release();

    int version = kSampleContentVersion + 1;
    /// In place of the content's files, or beside them.
    Files files;
    std::map<std::string, Pack> packs;
    Files smallPack;
};

}  // namespace standin
