#pragma once

#include "core/config/ConfigTable.h"

enum class AudioType { Music, Effect, Voice, Interface };

struct AudioCfg {
    AudioType type{};
    /// Base names of files in "sound/"; each play draws one.
    std::vector<std::string> res;
    int loop = 0, loopdelay = 0, priority = 0, addable = 0;
    std::string ext;
    FIELDS(type, res, loop, loopdelay, priority, addable, ext)
};

TABLE(getAudio, "audio", AudioCfg)
