#pragma once

namespace ChatDefine {

enum class channelID {
    province = 1,
    corssServer = 2,
    world = 3,
    guild = 4,
    privateChat = 5,
    system = 6,
    champion = 8,
    NationWar = 9,
    Uncommon = 10,
    Beauty = 11,
};

enum class ShareType { Task = 1, UncommonStep };

/// The types of the values that go with a share.
enum class ShareAttrKey { TaskId = 1 };

}  // namespace ChatDefine
