#pragma once

#include "core/config/ConfigTable.h"
#include "package/common/GameTypes.h"

/// The tabs of the guide, and the keys of its table.
enum class StrengType { recommendFormat = 1, streng, resource, qaview };

struct RecommendedLineUp {
    TextId name, desc;
    /// Only the first list counts.
    std::vector<std::vector<HeroTid>> hero_list;
    FIELDS(name, desc, hero_list)
};

/// A way to develop a hero.
struct StrengthenWay {
    std::string icon;
    TextId name, desc;
    LinkKey jump;
    FIELDS(icon, name, desc, jump)
};

struct ResourceSource {
    TextId name, desc;
    LinkKey jump;
    FIELDS(name, desc, jump)
};
struct ResourceAdvice {
    TextId name, desc;
    /// An item's picture.
    int icon = 0;
    std::vector<ResourceSource> id;
    FIELDS(name, desc, icon, id)
};

struct Question {
    TextId name;
    /// The answer.
    TextId desc;
    FIELDS(name, desc)
};

/// Each tab fills the list of its own kind.
struct StrengthenCfg {
    TextId title;
    std::vector<RecommendedLineUp> recommand;
    std::vector<StrengthenWay> stronger;
    std::vector<ResourceAdvice> resource;
    std::vector<Question> problem;
    FIELDS(title, recommand, stronger, resource, problem)
};
TABLE(getStrengthenCfg, "strongerd_config", StrengthenCfg)

inline ConfigRow<StrengthenCfg> getStrengthenPage(StrengType page) {
    return ConfigManager::getStrengthenCfg(static_cast<int>(page));
}
