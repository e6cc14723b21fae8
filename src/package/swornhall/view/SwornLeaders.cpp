/*
 * Shows the leaders as figures at fixed places, with their levels, the hall's level, and the
 * entries to science and land strength. refresh rebuilds the figures and then calls three narrower
 * methods, which the hall also calls alone when an event touches just their share. The leaders are
 * looked up again at each call. The flag carries a looping effect from setUp on, and playLevelUp
 * adds a second one to the same widget.
 */
#include "package/swornhall/view/SwornLeaders.h"

#include "core/mvc/ViewKit.h"
#include "core/utils/UIUtil.h"
#include "package/funcopen/FuncOpenController.h"
#include "package/global/KingData.h"
#include "package/hero/Roster.h"
#include "package/hero/vein/HeroVeinScreens.h"
#include "package/landStrength/LandStrengthController.h"
#include "package/swornhall/SwornHallController.h"
#include "package/swornhall/model/LowestLeader.h"
#include "package/swornhall/model/SwornHallModel.h"

namespace {

constexpr TextId kHallLevel{602203}, kLeaderLevel{37033}, kNoLeader{789}, kWhatItOpens{608330};
/// The player level that shows the way to land strength.
constexpr ParamId<int> kLandShownAt{487};

constexpr auto kFlag = "E55002_QM", kLevelUp = "E55001_QM";
constexpr double kFigureScale = 0.65;

const SwornHallModel& hall() {
    return SwornHallController::get().getModel();
}

}  // namespace

void SwornLeaders::setUp() {
    Game().UIEffect.addSpineRo(*find("wt_flag"), kFlag, {.loop = true});
    onClick("btn_science", [] { SwornHallController::get().openSwornSkillUpgrade(); });
    onClick("btn_land", [] { LandStrengthController::get().openView(); });
    onClick("btn_opens", [] { Game().UI.openUI(UI::IamgeTipsView, {lang(kWhatItOpens), "sworn_tips"}); });
}

void SwornLeaders::open() {
    // Below the set player level the entry is hidden. From that level on it shows, with a lock for
    // as long as the function isn't open.
    find("btn_land")->setVisible(KingData::get().getLevel() >= ConfigManager::getSystemParam(kLandShownAt));
    find("btn_land")->find("img_lock")->setVisible(!FuncOpenController::get().isFuncOpen(Func_ID_LANDSTRENGTH));
    getRoot()->find("wt_entries")->restack();
}

std::vector<Ref<HeroVo>> SwornLeaders::getLeaders() const {
    std::vector<HeroId> ids = hall().getLeaderList();
    // Gives one id for each place, so callers can index leaders by place. With two leaders and
    // five places, three empty ids are added; ids beyond the last place are dropped.
    ids.resize(_places.size());
    return mapped(ids, findHero);
}

void SwornLeaders::refresh() {
    const std::vector<Ref<HeroVo>> leaders = getLeaders();
    for (std::size_t index = 0; index < _places.size(); ++index) {
        HeroFigure& figure = at(_figures, index);
        // The old figure goes even if the place is now empty. The exchange leaves an empty
        // HeroFigure behind, so no handle to a destroyed figure remains.
        std::exchange(figure, {}).destroy();
        if (const Ref<HeroVo>& leader = leaders[index])
            figure = addHeroModel(*_places[index]->find("wt_figure"), leader->getTid(),
                                  {.actions = {"show"}, .scale = kFigureScale},
                                  {leader->getFashionId(), leader->getFashionLv()});
    }
    find("lab_incomplete")->setVisible(!hall().isComplete());
    refreshLevels();
    refreshScience();
    refreshLandStrength();
}

void SwornLeaders::refreshLevels() {
    const std::vector<Ref<HeroVo>> leaders = getLeaders();
    const LowestLeader lowest = findLowestLeader(leaders);
    for (int index = 0; index < std::ssize(_places); ++index) {
        const Ref<HeroVo>& leader = leaders[index];
        const auto label = _places[index]->find<Label>("lab_lv");
        label->setText(leader ? lang(kLeaderLevel, leader->getLevel()) : lang(kNoLeader));
        // Both colours are set each time, as a place that was the lowest must lose its green when
        // another takes over. The match is by index, so two leaders on the same level don't both
        // turn green.
        label->setTextColor(lowest.index == index ? ColorUtil::GREEN2 : Color::hex(0xf8eed6));
    }
    find<Label>("lab_hallLv")
        ->setText(lang(kHallLevel, hall().hasBrokenThrough() ? hall().getDisplayLv() : lowest.level));
}

void SwornLeaders::refreshScience() {
    const SwornHallController& controller = SwornHallController::get();
    find("btn_science")->find("img_lock")->setVisible(!controller.isScienceOpen());
    // The red dot is set apart from the lock, by a check of its own in the controller.
    UIUtil::setRedDocVisible(find("btn_science"), controller.checkScienceUpgrade());
}

void SwornLeaders::refreshLandStrength() {
    UIUtil::setRedDocVisible(find("btn_land"), LandStrengthController::get().checkRedDot());
}

void SwornLeaders::playLevelUp(const Callback<>& onEnd) {
    // onEnd runs when the first loop is complete. If the effect is stopped before, the caller
    // can't count on it, which is why the hall's deactive sends the request itself.
    Game().UIEffect.addSpineRo(*find("wt_flag"), kLevelUp)->animation->registerOneLoopCompleteHandler(onEnd);
}

void SwornLeaders::stopLevelUp() {
    // Names the level-up effect, so the flag's own loop isn't the one removed.
    Game().UIEffect.removeSpine(*find("wt_flag"), kLevelUp);
}
