/*
 * Shows one city of the journey and leads from it into its fight. active fills the labels, the
 * defenders and the award, and keeps the given floor and city in _city, which the button handlers
 * read later. fight opens the formation screen with the city's conditions and hands it a callback
 * to confirmFight. That either starts the battle at once or puts a question first, and the view
 * closes after the battle has been requested.
 */
#include "package/jzfight/view/JzFightEnemyView.h"

#include "core/mvc/ViewKit.h"
#include "package/battle/BattleController.h"
#include "package/common/AwardRow.h"
#include "package/common/LineUp.h"
#include "package/formation/FormationController.h"
#include "package/jzfight/JzFightController.h"
#include "package/jzfight/JzFightTables.h"
#include "package/jzfight/model/JzFightModel.h"
#include "package/jzfight/view/JzFightParts.h"
#include "package/tips/TipsController.h"
#include "platform/device/KeyValueStore.h"

namespace {

constexpr TextId kAskWithoutTries{608996};
constexpr Amount kWhole = 10000;

JzFightModel& model() {
    return JzFightController::get().getModel();
}

// The difficulty's factor counts in ten-thousandths: a power of 50000 with a factor of 12000 shows
// as 60000. Without a row for the current difficulty, the city's own power stands.
Amount getPower(const JourneyCityCfg& city) {
    const auto difficulty = ConfigManager::getJZFightDiffCfg(model().getNowDiffLv());
    return difficulty ? city.power * difficulty->fight_factor / kWhole : city.power;
}

/// The first ones, up to an empty place.
std::vector<TeamHero> getDefenders(const JourneyCityCfg& city) {
    std::vector<TeamHero> heroes;
    for (const auto& monster : model().getMonsterData(city.monster_id)) {
        // A gap ends the list, so monsters in slots 1, 2 and 4 give just the first two.
        if (!monster) break;
        heroes.push_back({.tid = monster->hero_tid,
                          .look = {.star = monster->hero_star, .lv = monster->hero_level},
                          .health = HeroHealth{1, 1}});
    }
    return heroes;
}

}  // namespace

void JzFightEnemyView::bindAllEvents() {
    onClick("btn_fight", &JzFightEnemyView::fight);
    onClick("btn_video", [this] { JzFightController::get().openFightVideoView(_city.nowFloor, _city.cityId); });
}

void JzFightEnemyView::active(const JzFightCityArgs& args) {
    _city = args;
    const JourneyCityCfg& city = JzFightModel::getCityCfg(args.nowFloor, args.cityId);
    find<Label>("lab_city")->setText(getJourneyCityName(args.nowFloor, city));
    find<Label>("lab_power")->setText(getPower(city));
    find<Label>("rlab_cond")->setText(lang(city.cond));
    find<List>("pgv_heroes")->setItems(getDefenders(city), &showTeamHero);

    // With tries left, or in the last days, the first award is shown, otherwise the normal one.
    const bool isFirst = model().getLeftNum() > 0 || model().isInLastDays();
    const JourneyAwardCfg& awards = JzFightModel::getRewardCfg(args.nowFloor, city);
    showAwards(find("pgv_award"),
               model().getRewardRatio(args.nowFloor, city.line).of(isFirst ? awards.first_award : awards.normal_award),
               {.isFirst = isFirst});
}

void JzFightEnemyView::fight() {
    const JourneyCityCfg& city = JzFightModel::getCityCfg(_city.nowFloor, _city.cityId);
    // cond_list may hold fewer than two conditions; a missing one becomes an empty optional.
    const auto conditionAt = [&city](int index) {
        const JourneyConditionCfg* condition = tryAt(city.cond_list, index);
        return condition ? std::optional<FormationCondition>(*condition) : std::nullopt;
    };
    FormationController::get().openFormationView({.type = Formation_Tab_Type::JZFight,
                                                  .callBack = bind([this](bool skips) { confirmFight(skips); }),
                                                  .conditionData = conditionAt(0),
                                                  .conditionData2 = conditionAt(1),
                                                  .condLang = city.cond});
}

void JzFightEnemyView::confirmFight(bool skips) {
    // The view closes inside the callback, so it stays open while the question is unanswered.
    const Callback<> start = bind([this, skips] {
        startJourneyFight(_city, skips);
        close();
    });
    // A stored "1" skips the question even when no tries are left.
    const bool isSilenced = KeyValueStore::get().getStringForKey(TipsController::getCheckBoxKey()) == "1";
    if (model().getLeftNum() > 0 || isSilenced) return start();
    TipsController::get().openCheckTipsMessageView(lang(kAskWithoutTries), start);
}
