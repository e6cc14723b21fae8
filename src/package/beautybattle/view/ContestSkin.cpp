/*
 * Defines the two skins and turns their folder and prefix into picture names, so that screens can
 * ask for a picture without knowing which skin they wear.
 */
#include "package/beautybattle/view/ContestSkin.h"

#include "core/utils/PathUtil.h"

// isCurrent is left at its default of true. Designated initialisers must keep the order in which
// the fields are declared.
constexpr ContestSkin kContestSkin{
    .folder = "activity_beauty_battle_lshy",
    .prefix = "lshy_beauty_battle_",
    .stageScreens = {UI::ActivityBeautyBattleVoteLSHYView, UI::ActivityBeautyBattlePveLSHYView,
                     UI::ActivityBeautyBattlePvpLSHYView},
    .heroes = {40506, 50507},
    .flagHeight = 10,
    .swordsHeight = 70};

constexpr ContestSkin kPlainContestSkin{
    .folder = "activity_beauty_battle",
    .prefix = "beauty_battle_",
    .isCurrent = false,
    .stageScreens = {UI::ActivityBeautyBattleVoteView, UI::ActivityBeautyBattlePveView,
                     UI::ActivityBeautyBattlePvpView},
    .heroes = {40510, 50510},
    .flagHeight = -7,
    .swordsHeight = 60};

std::string ContestSkin::panel(std::string_view name) const {
    return PathUtil::getPngPath(fmt::format("{}/{}", folder, name));
}

// Number 45 gives "lshy_beauty_battle_45.png" in this skin and "beauty_battle_45.png" in the plain
// one.
std::string ContestSkin::icon(int number) const {
    return fmt::format("{}{}.png", prefix, number);
}
